using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Gives an object that no layout sizes the size that it prefers.</summary>
public sealed class SizeFitter : Component
{
    public bool Width { get; set; }

    public bool Height { get; set; }

    protected override void OnEnable() => ((Rect)Transform).MarkLayout();

    internal void Fit(Rect rect)
    {
        if (Width)
            rect.Size = new Vector2(rect.Layout.Width(rect).Preferred, rect.Size.Y);
        if (Height)
            rect.Size = new Vector2(rect.Size.X, rect.Layout.Height(rect).Preferred);
    }
}
