using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Base of the controllers that each see to one side of a skeleton's animation.</summary>
public abstract class AnimationSubController : ControllerBase
{
    /// <summary>None before it is initialised and after it is disposed.</summary>
    [NotAuthored]
    protected GameManager? Manager { get; private set; }

    protected BodyAnimator Body => Hub.SkeletonContainer.Animator;

    protected CharacterAnimatorController Hub => field ??= Get<CharacterAnimatorController>()!;

    protected LowLevelAnimatorController LowLevel => Hub.LowLevel;

    public virtual void Init(GameManager manager) => Manager = manager;

    public virtual void Dispose() => Manager = null;

    /// <summary>Takes an item from the cache and puts it into the hand, hidden until an action asks for it.</summary>
    protected EquipmentController? TakeItem(string? address, GameCharacterController? character, string layer)
    {
        if (string.IsNullOrEmpty(address) || !Hub.HasEquipmentHolder
            || Manager?.CacheManager.TakeByPath<EquipmentController>(address, null) is not { } item)
            return null;
        item.Init(Manager, character);
        foreach (var part in item.Owner.Down<Renderer>(inactive: true))
            part.Owner.Layer = Layers.Find(layer);
        Hub.PlaceEquipment(item.Holdable);
        return item;
    }

    /// <summary>Empties the hand if it shows that kind of item.</summary>
    protected void PutAway(ActiveEquipment kind)
    {
        if (Hub.CurrentActiveEquipment == kind)
            Hub.SwitchEquipment(ActiveEquipment.Nothing);
    }
}
