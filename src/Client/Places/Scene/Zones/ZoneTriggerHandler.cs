using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>What one kind of zone does.</summary>
[TypeFamily(typeof(BattleController), typeof(ZoneTriggerDescription))]
public abstract class ZoneTriggerHandler(BattleController battle, ZoneTriggerDescription description)
{
    public ZoneTriggerDescription Description { get; } = description;

    protected BattleController Battle { get; } = battle;

    protected World World => Battle.World;

    protected BuiltinStatusEffectTypesDescription EffectTypes => World.References.BuiltinStatusEffectTypes;

    /// <summary>None for a zone that belongs to the location.</summary>
    protected CharacterModel? Owner { get; private set; }

    public static ZoneTriggerHandler Create(BattleController battle, ZoneTriggerDescription description) =>
        FactoryManager.Build<ZoneTriggerHandler>(description.Type, battle, description);

    public virtual void SetOwner(CharacterModel owner) => Owner = owner;

    /// <param name="trigger">None for a zone that covers the whole location.</param>
    public void ProcessContact(GameCharacterController target, bool enter, TriggerEventManager? trigger)
    {
        if (!IsMeantFor(target.Model))
            return;

        Process(target.Model, enter);
        Process(target, enter, trigger);
    }

    public virtual void Process(CharacterModel target, bool enter)
    {
    }

    /// <summary>For zones that act on the view.</summary>
    public virtual void Process(GameCharacterController target, bool enter, TriggerEventManager? trigger)
    {
    }

    /// <summary>Forgets whom it has dealt with.</summary>
    public virtual void Reset()
    {
    }

    /// <summary>Whether the owner would harm the target.</summary>
    protected bool IsVictim(CharacterModel target, bool affectFriends = false) =>
        Owner is not null && target != Owner && (affectFriends || Owner.GetRelationTo(target).Attitude == Attitude.Aggressive);

    private bool IsMeantFor(CharacterModel target) =>
        Description.BehaviourRelation is not { } relation || target.BehaviourRelation.IdClass.Contains(relation.Id);
}
