namespace Murvel.Shared.AbFilters;

/// <summary>A word of a filter text.</summary>
/// <param name="Offset">Where the text goes on behind it.</param>
public sealed record Lexem(LexemType Type, string? Value, int Offset, int Length)
{
    public int Start => Offset - Length;
}
