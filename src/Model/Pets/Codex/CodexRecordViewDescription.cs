using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>An entry's place in the book, and what the book says of it.</summary>
public sealed class CodexRecordViewDescription(RawNode node, References references)
{
    public int Sorting { get; } = node.GetInt("sorting");
    public string Description { get; } = node.GetTerm("description");

    public IReadOnlyList<GlobalMapLocationDescription> Locations { get; } = references.GlobalMapLocations.GetAll(node, "locations");

    /// <summary>Terms of where it is found.</summary>
    public List<string> Habitats { get; } =
        [.. node.GetTerms("habitats"), .. references.GlobalMapLocations.GetAll(node, "locations").Select(location => location.Name)];
}
