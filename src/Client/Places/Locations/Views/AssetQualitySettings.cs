using Murvel.Model.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>What a piece of decor does without, for each level of the graphics.</summary>
[Authored]
public sealed class AssetQualitySettings
{
    public List<AssetSettings> Settings { get; set; } = [];
}

[Authored]
public sealed class AssetSettings
{
    public QualityType Quality { get; set; }

    public bool DisableShadows { get; set; }

    public bool DisableRenderer { get; set; }

    public bool DisableObjects { get; set; }
}
