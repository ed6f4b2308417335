namespace Murvel.Client.Ui.Controls;

/// <summary>The colour of amounts from a count upwards.</summary>
[Authored]
public sealed class ColorGradient
{
    public int Count { get; set; }

    public Color Color { get; set; }
}
