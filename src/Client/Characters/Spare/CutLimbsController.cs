using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The limbs of a body that can come off.</summary>
public sealed class CutLimbsController : Component
{
    /// <summary>Where limbs lie that are off; otherwise beside the body.</summary>
    [Authored] private SceneObject? _cutLimbsContainer;

    public List<CharacterRagdollLimb> Limbs { get; set; } = [];

    /// <summary>Call it while the body is whole, before the first cut.</summary>
    public void Init()
    {
        var container = _cutLimbsContainer ?? Owner.Up<CharacterContainer>()!.Transfrom.Owner;
        Limbs.ForEach(limb => limb.Init(container));
    }
}
