namespace Murvel.Platform.Diagnostics;

/// <summary>Something wrong in the content.</summary>
public readonly record struct Problem(Place Place, string Text)
{
    /// <summary>In the form that editors turn into a link.</summary>
    public override string ToString() => $"{Place}: error: {Text}";
}
