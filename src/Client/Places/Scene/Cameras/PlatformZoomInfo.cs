using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>How far back the camera stands on one platform: narrow screens show less to the sides.</summary>
[Authored]
public sealed class PlatformZoomInfo
{
    /// <summary>It is for the phones' version for computers, whatever the platform.</summary>
    public bool CheckIfGpgIsSupported { get; set; }

    public string Platform { get; set; } = "";

    /// <summary>Width by height of the screens on which the distance is <see cref="MinScale"/> times the usual one.</summary>
    public float DefaultAspectRatio { get; set; } = 1.777f;

    public float MinScale { get; set; } = 1;

    /// <summary>On screens of 4:3, and narrower ones.</summary>
    public float MaxScale { get; set; } = 1.2f;

    /// <summary>The distance follows the size of the window.</summary>
    public bool UpdateScaleOnResolutionChange { get; set; }
}
