using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Characters;

/// <summary>The colours that a character's saved skin and hair numbers stand for.</summary>
public sealed class SettingsContainer : Component
{
    public const string Address = "@mur_generator_settings";

    public Color[] SkinColors { get; set; } = [];
    public Color[] HairColors { get; set; } = [];
}
