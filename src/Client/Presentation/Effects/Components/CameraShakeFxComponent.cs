namespace Murvel.Client.Presentation.Effects.Components;

/// <summary>Shakes the camera at the spawn.</summary>
public sealed class CameraShakeFxComponent : FxComponent
{
    public float Power { get; set; }

    public float Amplitude { get; set; }

    public float Frequency { get; set; }

    // Awaits CameraSystemController: in OnSpawn, shake with Power, Amplitude, Frequency and duration 0.
}
