namespace Murvel.Shared.Data;

/// <summary>A text that a player entered: the only kind of text that the save escapes.</summary>
public sealed class UnicodeStringData
{
    public string? Value;
}
