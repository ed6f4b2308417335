/*
 * Keeps a list of the characters in a trap's zone and applies the trap's damage, slowdown and
 * damage over time to them. Init has to come first, since it sets the building that the other
 * methods read and starts the listening that Dispose ends. A contact goes through OnTriggerEvent,
 * which filters it, to OnCharacterEnter, which by default applies all effects; subclasses override
 * the hooks to hit under other conditions.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>Watches a trap's zone for the characters that it may hit, and hits them as its design says.</summary>
public abstract class AbstractTrapDamageController : ControllerBase
{
    [Authored] private TriggerEventManager _triggerEventManager;

    /// <summary>
    /// Raised after OnCharacterEnter for each character let through the filter, even if that one
    /// was dead and took no effect.
    /// </summary>
    public event Action? OnTrapReacted;

    protected BuildingController BuildingController { get; private set; } = null!;

    protected TrapBuildingModel Building { get; private set; } = null!;

    /// <summary>Those in the zone, in the order in which they came.</summary>
    protected List<CharacterModel> CharactersIsIn { get; } = [];

    public void Init(BuildingController buildingController, TrapBuildingModel building)
    {
        (BuildingController, Building) = (buildingController, building);
        _triggerEventManager.Init(this);
        Listen(_triggerEventManager, nameof(_triggerEventManager.OnContactsChanged), OnTriggerEvent);
        Listen(building, nameof(building.OnDamageToTrap), OnDamageToTrap);
    }

    public void Dispose()
    {
        EndListening();
        _triggerEventManager.Dispose();
        CharactersIsIn.Clear();
    }

    protected virtual void OnCharacterEnter(CharacterModel character) => ApplyAllTrapEffects(character);

    /// <summary>
    /// By default a blow to the trap has no answer; a subclass may strike back here.
    /// </summary>
    protected virtual void OnDamageToTrap(CharacterModel character)
    {
    }

    protected override void OnDisable() => CharactersIsIn.Clear();

    protected void ApplyAllTrapEffects(CharacterModel character)
    {
        if (character.IsDead)
            return;
        var (trap, world) = (Building.TrapDescription, BuildingController.BattleController.World);
        var types = world.References.BuiltinStatusEffectTypes;
        if (trap.Damage != 0)
            character.Hit(
                new HitParams { Damage = trap.Damage, SourcePosition = Transform.Position, BuildingId = Building.Description.Id });
        // The hit may have killed the character, so death is checked again before each effect.
        if (trap.SlowdownEffect is { } slowdown && !character.IsDead)
        {
            // The modifier is what the design's value leaves of 1: a SpeedModifier of 0.3 gives
            // 0.7.
            character.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
            {
                TypeDescription = types.Slowdown, Character = character, Duration = slowdown.Time,
                Modifier = 1 - (float)slowdown.SpeedModifier,
            });
        }

        // The wound names the player's character as its attacker, whereas the hit above carries
        // the building's id.
        if (trap.DotEffect is { } wound && !character.IsDead)
        {
            character.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
            {
                TypeDescription = types.DamageOverTime,
                Character = character,
                Duration = wound.Time,
                TickPeriod = wound.Period,
                Amount = wound.Damage,
                Attacker = world.Player.Character,
            });
        }
    }

    private void OnTriggerEvent(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction)
    {
        if (entity.EntityOwner is not GameCharacterController { Model: var character })
            return;
        // Removed before any filter, so that one who leaves is dropped even if they have turned
        // friendly meanwhile, and a repeated entry moves them to the end instead of listing them
        // twice.
        CharactersIsIn.Remove(character);
        if (!entered || BuildingController.BattleController.Location.GetRelationTo(character).Attitude == Attitude.Friendly
            || !Building.TrapDescription.FilterMob(character.AvatarId))
            return;
        CharactersIsIn.Add(character);
        OnCharacterEnter(character);
        OnTrapReacted?.Invoke();
    }
}
