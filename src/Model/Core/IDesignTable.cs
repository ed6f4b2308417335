namespace Murvel.Model.Core;

/// <summary>A table of the design data, whatever its records are.</summary>
internal interface IDesignTable
{
    string CollectionName { get; }

    IEnumerable<string> Ids { get; }

    object? Find(string id);
}
