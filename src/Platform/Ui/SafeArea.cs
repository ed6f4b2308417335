using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Keeps its rectangle within the part of the screen that no notch or rounded corner covers.</summary>
public sealed class SafeArea : Component
{
    protected override void OnEnable()
    {
        Stage.Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisable() => Stage.Screen.Resized -= Fit;

    private void Fit()
    {
        var rect = (Rect)Transform;
        var (safe, screen) = (Stage.Screen.SafeArea, Stage.Screen.Size);
        rect.AnchorMin = safe.Min / screen;
        rect.AnchorMax = safe.Max / screen;
        rect.AnchoredPosition = rect.SizeDelta = Vector2.Zero;
    }
}
