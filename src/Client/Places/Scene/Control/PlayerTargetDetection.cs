/*
 * Each tick picks the enemy of the highest weight, then rebuilds the contacts around the player,
 * tells those that follow proximity whether they are entered, still near or lost, and at last
 * picks the nearest one that can be used. The order matters: proximity compares the new contacts
 * with those of the tick before, and the choice reads the new ones. Events and markers follow only
 * when a choice differs from the last. The character list is shared scratch space that every query
 * refills, so its content must be used before the next query.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;
using Murvel.Shared.Selection;

namespace Murvel.Client.Places;

/// <summary>Chooses, at every tick, whom the player would attack and what the player would use, and marks both.</summary>
public sealed class PlayerTargetDetection(BattleController battle) : PlayerBehaviour(battle)
{
    /// <summary>Metres; the size of a target never brings it nearer than this.</summary>
    private const float MinPaddedRange = 0.6f;

    /// <summary>Metres of height that count as level ground.</summary>
    private const float LevelTolerance = 0.5f;

    private readonly List<GameCharacterController> _characters = new(16);
    /// <summary>
    /// Holds those whose first ProcessUseContact returned true. They are called each tick until
    /// they return false or are no longer among the contacts.
    /// </summary>
    private readonly List<IUseTargetDetectionUpdatable> _useTargetUpdateList = new(10);
    private readonly List<IBuildingUseTarget> _buildings = new(16);
    /// <summary>
    /// This list and the next trade places every tick, which keeps the previous contacts for
    /// comparison without a new list.
    /// </summary>
    private List<IUseTargetController> _useTargetContacts = new(32);
    private List<IUseTargetController> _useTargetContactsLastStage = new(32);
    /// <summary>
    /// While false, targets are still chosen and events still raised; only the use marker is left
    /// alone.
    /// </summary>
    private bool _isVisible = true;

    public event Action<GameCharacterController?>? OnEnemyVisionChange;

    public event Action<IUseTargetController?>? OnUseVisionChange;

    public GameCharacterController? EnemyTarget { get; private set; }

    public IUseTargetController? UseTarget { get; private set; }

    /// <summary>
    /// An AttackRange of 1.5 gives 5, one of 6 gives 8.
    /// </summary>
    public float GetEnemyDetectionRadius() => Math.Max(5, PlayerModel.Weapon.AttackRange + 2);

    /// <summary>Adds all that are near, whether they can be used now or not.</summary>
    public void GetUseTargetsInUseRange(List<IUseTargetController> result) => result.AddRange(_useTargetContacts);

    /// <summary>For diagnostics: whom the player might attack, by the weights that decide it.</summary>
    public void DebugFillContacts(AiLastSelection<GameCharacterController> result)
    {
        result.Clear();
        QueryCharacters(GetEnemyDetectionRadius());
        foreach (var character in _characters)
        {
            if (WeighEnemy(character) is { } weight)
                result.Add(character, weight);
        }
    }

    /// <summary>For diagnostics: what the player might use, by the weights that decide it.</summary>
    public void DebugFillContacts(AiLastSelection<IUseTargetController> result)
    {
        result.Clear();
        foreach (var contact in _useTargetContacts)
        {
            // Negated so that the nearest has the highest weight: 2 metres weigh -2 and beat 5
            // metres at -5.
            if (contact.CheckUse())
                result.Add(contact, -GetRangeToTarget(contact));
        }
    }

    /// <summary>The next tick chooses anew.</summary>
    public void ResetUseTarget() => SetUseTarget(null);

    public void SetActiveVisualForUseTargetDecalController(bool state)
    {
        // The reset must come before the flag changes. On hiding, the marker is still reached and
        // hidden; on showing, the next tick finds a target that differs from null and marks it,
        // even if it is the same as before.
        ResetUseTarget();
        _isVisible = state;
    }

    public override void Update(double dt)
    {
        SetEnemyTarget(FindEnemy());
        UpdateContacts();
        UpdateProximity();
        SetUseTarget(ChooseUseTarget());
    }

    public override void Dispose()
    {
        (OnEnemyVisionChange, OnUseVisionChange, EnemyTarget, UseTarget) = (null, null, null, null);
        // No further tick will tell these that the player is gone, so they are detached here.
        _useTargetUpdateList.ForEach(static near => near.ProcessUseContact(start: false, detach: true));
        _useTargetUpdateList.Clear();
        base.Dispose();
    }

    private GameCharacterController? FindEnemy()
    {
        // Any finite weight beats the start value, and of equal weights the first found stays.
        var (best, bestWeight) = ((GameCharacterController?)null, float.NegativeInfinity);
        QueryCharacters(GetEnemyDetectionRadius());
        foreach (var character in _characters)
        {
            if (WeighEnemy(character) is { } weight && weight > bestWeight)
                (best, bestWeight) = (character, weight);
        }

        return best;
    }

    /// <returns>Null for whom the player wouldn't attack.</returns>
    private float? WeighEnemy(GameCharacterController character) =>
        character.Model is { IsPlayer: false, IsPet: false } model && character.CheckEnemyAttack()
            ? Player.Description.EnemyTargetSelection.GetFunction(Player.Experiments.SelectionWeightFunction)
                .GetTargetWeight(PlayerModel.Forward, PlayerModel, model)
            : null;

    private void QueryCharacters(float radius)
    {
        _characters.Clear();
        Battle.LocationGrid.QueryCharacters(PlayerModel.Position, radius, _characters);
    }

    /// <summary>
    /// Merges three queries of the same radius: use targets, characters other than players, and
    /// buildings. CheckUse isn't asked here, so whoever reads the list must ask it.
    /// </summary>
    private void UpdateContacts()
    {
        (_useTargetContactsLastStage, _useTargetContacts) = (_useTargetContacts, _useTargetContactsLastStage);
        var (contacts, radius) = (_useTargetContacts, Player.Description.UseTargetDetectionRadius);
        contacts.Clear();
        Battle.LocationGrid.QueryUseTargets(PlayerModel.Position, radius, contacts);
        QueryCharacters(radius);
        foreach (var character in _characters)
        {
            if (!character.Model.IsPlayer)
                contacts.Add(character);
        }

        _buildings.Clear();
        Battle.LocationGrid.QueryFollowers(PlayerModel.Position, radius, _buildings);
        foreach (var building in _buildings)
            contacts.Add(building);
        // What is no longer present drops out here, and UpdateProximity then treats it as lost.
        contacts.RemoveAll(static contact => !contact.IsPresent());
    }

    private void UpdateProximity()
    {
        // Only contacts that were missing a tick ago get the start call. One that accepts it is
        // called a second time by the loop below, in the same tick.
        foreach (var contact in _useTargetContacts)
        {
            if (contact is IUseTargetDetectionUpdatable near && !_useTargetContactsLastStage.Contains(contact)
                && near.ProcessUseContact(start: true, detach: false))
                _useTargetUpdateList.Add(near);
        }

        // Runs backwards because RemoveAt shifts the later entries, which have been visited by
        // then.
        for (var i = _useTargetUpdateList.Count - 1; i >= 0; i--)
        {
            var near = _useTargetUpdateList[i];
            var isLost = !_useTargetContacts.Contains((IUseTargetController)near);
            // The call must stand before isLost in this condition, or a lost contact would be
            // removed without its detach call. A lost one goes whatever it returns.
            if (!near.ProcessUseContact(start: false, detach: isLost) || isLost)
                _useTargetUpdateList.RemoveAt(i);
        }
    }

    private IUseTargetController? ChooseUseTarget()
    {
        var (best, bestRange) = ((IUseTargetController?)null, float.PositiveInfinity);
        foreach (var contact in _useTargetContacts)
        {
            // With the Dragbox state active, only an IDragboxSlotHandler can be chosen. The last
            // pattern always matches and merely names the range.
            if (contact.CheckUse() && (!PlayerModel.States.Dragbox.Activated || contact is IDragboxSlotHandler)
                && GetRangeToTarget(contact) is var range && range < bestRange)
                (best, bestRange) = (contact, range);
        }

        return best;
    }

    /// <summary>A big thing is as near as its edge.</summary>
    private float GetRangeToTarget(IUseTargetController target)
    {
        var pad = target switch
        {
            GameCharacterController character => 0.5f * character.Model.Radius,
            LocationChestController { EntryPointContainer: { } entry } => 0.5f * entry.SelectionDecalRadius,
            LocationResourceController { EntryPointContainer: { } entry } => 0.8f * entry.SelectionDecalRadius,
            _ => 0,
        };
        var way = target.GetOrigin().Position - PlayerModel.Position;
        // 3 metres aside and 0.4 up count as 3, while 3 aside and 4 up count as 5.
        var distance = MathF.Abs(way.Y) < LevelTolerance ? way.xz().Length() : way.Length();
        // With a pad of 0.5, a distance of 3 becomes 2.5 and one of 0.9 becomes 0.6. One of 0.3
        // stays 0.3, since the lower limit must not push a target away.
        return Math.Min(distance, Math.Max(distance - pad, MinPaddedRange));
    }

    private void SetEnemyTarget(GameCharacterController? target)
    {
        if (target == EnemyTarget)
            return;

        // Set before the event, so that a handler reading EnemyTarget finds the new one.
        EnemyTarget = target;
        OnEnemyVisionChange?.Invoke(target);
        if (target is null)
            Battle.EnemyTargetController.Hide();
        else
            Battle.EnemyTargetController.Show(target.Owner);
    }

    private void SetUseTarget(IUseTargetController? target)
    {
        if (target == UseTarget)
            return;

        UseTarget = target;
        OnUseVisionChange?.Invoke(target);
        if (!_isVisible)
            return;

        var marker = Battle.UseTargetController;
        // Null and a target that is no Component both hide the marker. Buildings are shown with
        // their name, workbench icon and HUD offset, others by their scene object alone.
        if (target is not Component { Owner: var shown })
            marker.Hide();
        else if (target is IBuildingUseTarget { Building.Description: var kind } building)
            marker.Show(shown, kind.View.Name.ToLocalized(), kind.WorkbenchTypeIcon, target.GetOrigin(), building.HudOffset);
        else
            marker.Show(shown);
    }
}
