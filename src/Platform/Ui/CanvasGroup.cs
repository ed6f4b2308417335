using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Fades everything below together, and can switch it off for the player. It never affects layout or updates.</summary>
public sealed class CanvasGroup : Component
{
    /// <summary>0 is invisible. It multiplies with the groups above.</summary>
    public float Alpha { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>Controls below can be used.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Pointers are stopped by what is below; otherwise they reach what is behind it.</summary>
    public bool BlocksInput { get; set; } = true;
}
