/*
 * Keeps the combat flag and the revival mark, and drives the models through time. Update steps the
 * player's own resources and character first, then the world's event bus and quests, then two shop
 * models. AddPlayingTime is a separate call that adds elapsed seconds to the record and to
 * Afk.Simulation.
 */
using Murvel.Model.Characters;
using Murvel.Model.Shop;
using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <content>The state of the player in the world, and the step that advances it.</content>
public sealed partial class Player
{
    /// <summary>
    /// Lives outside the saved record, so a newly built player starts out of combat.
    /// </summary>
    private bool _combatState;

    public event Action<bool>? OnCombatStateChanged;

    public PlayerEventSpecializationDispatcher EventDispatcher { get; }

    public BuiltinExperiments Experiments { get; } = new();

    public DeathReasonsModel DeathReasons { get; }

    public DayNightTimeModel DayNightTime { get; }

    public bool IsRevived { get => _data.IsRevived; set => _data.IsRevived = value; }

    /// <summary>Adds the records that the characters of old saves lack.</summary>
    public static void InitPlayerCharacterData(CharacterData data)
    {
        data.Digestion ??= new DigestionData();
        // Stats and Strength must already exist here; only the records inside them are filled in.
        data.Stats.Strength.HardPoints ??= new HardPointStatData();
        data.Stats.Dexterity ??= new HardPointStatData();
        data.Stats.Stamina ??= new HardPointStatData();
        data.Stats.Wisdom ??= new HardPointStatData();
        data.Stats.Mosquito ??= new IntStatData();
    }

    /// <summary>Called once for each second of simulated time.</summary>
    public void Update()
    {
        foreach (var resource in _recoveryResources)
            resource.Update(_world.TsNow.Now);
        Character.Digestion.Update();
        // Takes a fixed amount per call, whatever time has passed: with 10 mosquitoes and a
        // reduction of 4, three calls leave 6, 2 and 0.
        ReduceMosquitoes();
        Vips.Update();
        _world.WorldEventBus.Update();
        _world.QuestSystem.Update();
        ChainOffersModel.Update();
        ShopV2Model.Update();
    }

    /// <summary>Counts seconds of play, which are the revisions of saves.</summary>
    public void AddPlayingTime(double dt)
    {
        _data.PlayingTimeTs += dt;
        Afk.Simulation.AddPlayingTime(dt);
    }

    public bool IsCombatState() => _combatState;

    public void SetCombatState(bool state)
    {
        // Repeating the current state raises no event, so handlers hear real changes only.
        if (_combatState == state)
            return;

        // Set before the event, so a handler that asks IsCombatState gets the new value.
        _combatState = state;
        OnCombatStateChanged?.Invoke(state);
    }

    /// <summary>
    /// NoAdaptiveMovement wins over both the design record and the opposite experiment.
    /// </summary>
    public bool IsAdaptiveMovementEnabled() =>
        !Experiments.NoAdaptiveMovement && (Description.AdaptiveMovement.IsAdaptiveMovementEnabled || Experiments.AdaptiveMovement);

    public bool IsHoveringMovementEnabled() => Description.AdaptiveMovement.IsHoveringMovementEnabled || Experiments.HoveringMovement;
}
