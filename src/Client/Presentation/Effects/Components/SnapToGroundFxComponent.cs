namespace Murvel.Client.Presentation.Effects.Components;

/// <summary>Puts the effect on the ground.</summary>
public sealed class SnapToGroundFxComponent : FxComponent
{
    // Awaits NewLocationController: in OnSpawn, set the transform's y to the height of the location's terrain at its x and z.
}
