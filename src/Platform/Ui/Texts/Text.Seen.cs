using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <content>Where its letters stand.</content>
public sealed partial class Text
{
    /// <summary>Below this, a text is fading in or out.</summary>
    private const float Opaque = 0.6f;

    /// <summary>The part of the screen that its letters take, in pixels; empty when nobody can see them.</summary>
    public Area GetSeenArea()
    {
        if (!IsRunning || _length == 0 || Rect.Canvas is null)
            return default;
        var (alpha, area) = (Color.A, GetLetters());
        for (SceneObject? node = Owner; node is not null; node = node.Parent)
        {
            alpha *= node.Get<CanvasGroup>()?.Alpha ?? 1;
            if (node != Owner && node.Get<Mask>() is not null)
                area = area.Clip(((Rect)node.Transform).ScreenArea());
        }

        return alpha < Opaque ? default : area.Clip(new Area(Vector2.Zero, Stage.Screen.Size));
    }

    private Area GetLetters()
    {
        var (box, layout) = (Rect.ScreenArea(), (ILayoutElement)this);
        var scale = box.Size.X / Math.Max(1, Rect.Size.X);
        var size = Vector2.Min(new Vector2(layout.LayoutWidth.Preferred, layout.LayoutHeight.Preferred) * scale, box.Size);
        var (free, column, row) = (box.Size - size, (int)Align % 3, (int)Align / 3);
        return new Area(box.Min + new Vector2(free.X * column / 2, free.Y * (2 - row) / 2), size);
    }
}
