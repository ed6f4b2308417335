namespace Murvel.Shared.AbFilters;

/// <summary>What a filter compares with: a number, text, date or version, or an array or range of such.</summary>
public interface INodeValue
{
    object Value { get; }

    LexemType Type { get; }
}
