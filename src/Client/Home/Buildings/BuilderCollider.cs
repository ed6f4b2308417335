using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>What a tap hits to select a building.</summary>
public sealed class BuilderCollider : ControllerBase
{
    public const string Layer = "Selection3d";

    [Authored] public Collider TriggerCollider { get; private set; }

    /// <summary>None for a draft, and after the view is disposed.</summary>
    [NotAuthored]
    public BuildingController? Controller { get; private set; }

    public void Init(BuildingController view) => Controller = view;

    public void Dispose() => (Controller, TriggerCollider.Enabled) = (null, false);

    public override void ValidateAsset(AssetValidationContext context)
    {
        if (Owner.Layer != Layers.Find(Layer))
            context.LogError($"BuilderCollider must be on the layer {Layer}");
    }
}
