using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Chooses, at every tick, whom the player would attack and what the player would use, and marks both.</summary>
public sealed class PlayerTargetDetection(BattleController battle) : PlayerBehaviour(battle)
{
    /// <summary>Metres; the size of a target never brings it nearer than this.</summary>
    private const float MinPaddedRange = 0.6f;

    /// <summary>The same for buildings, so that what stands against a wall can still be used.</summary>
    private const float MinBuildingRange = 1.5f;

    /// <summary>Metres by which whatever the pinned task points at counts as nearer than what grows and lies about.</summary>
    private const float PinnedAdvantage = 2;

    /// <summary>The same among buildings, which stand side by side: whoever walks up to another one means that.</summary>
    private const float PinnedBuildingAdvantage = 0.5f;

    /// <summary>Metres within which somebody means a person, a chest or a building that no task asks for. Whatever grows is picked up from further off.</summary>
    private const float StandingRange = 4.5f;

    /// <summary>Metres by which a person, a chest or a building of the task counts as nearer than the grass beside it once the player walks up to it.</summary>
    private const float MeetingAdvantage = 1.5f;

    /// <summary>Metres within which a person or a chest is meant, unless the player turns away from them.</summary>
    private const float MeetingRange = 2.5f;
    private const float TurnedAwayCosine = 0.3f;

    /// <summary>Metres by which a person or a chest ahead counts as nearer than the house behind them.</summary>
    private const float FacedAdvantage = 0.7f;

    /// <summary>Metres by which a tree or stone right behind the player counts as further away than one ahead.</summary>
    private const float BehindLoss = 1.5f;

    private const float WantedAdvantage = 6;

    /// <summary>In a fight those who live there in peace, and haven't been struck, count as further away.</summary>
    private const float PeacefulLoss = 6;

    /// <summary>Metres by which somebody behind a wall, or behind the player's back, counts as further away.</summary>
    private const float HiddenLoss = 4;

    /// <summary>Whoever stands within some 35 degrees of where the player looks is ahead.</summary>
    private const float AheadCosine = 0.82f;

    /// <summary>Metres within which the attack key stands in for the use key.</summary>
    private const float HandRange = 3.5f;

    /// <summary>What somebody has dropped goes before what grows there.</summary>
    private const float LootAdvantage = 2.5f;

    /// <summary>Metres and seconds: a key that is still held when the last enemy falls means nobody who lives there in peace, unless they stand right here.</summary>
    private const float PeaceRange = 4;
    private const double PeaceTime = 3;

    /// <summary>Metres within which an angry enemy is in sight, and means a fight to whoever presses the attack key.</summary>
    public const float FightRange = 14;

    /// <summary>Metres beyond a die's reach to which a fight throws somebody off.</summary>
    private const float ThrownOff = 3;

    /// <summary>Of two that fight, how much more likely the other's catch has to be than that of the one that is marked.</summary>
    private const float MarkedWorth = 0.2f;
    private const float FightWorth = 1;

    /// <summary>Metres of height that count as level ground.</summary>
    private const float LevelTolerance = 0.5f;

    private readonly List<GameCharacterController> _characters = new(16);
    private readonly List<IUseTargetDetectionUpdatable> _useTargetUpdateList = new(10);
    private readonly List<IBuildingUseTarget> _buildings = new(16);
    private List<IUseTargetController> _useTargetContacts = new(32);
    private List<IUseTargetController> _useTargetContactsLastStage = new(32);
    private IUseTargetController? _marked;
    private GameCharacterController? _picked;
    private GameCharacterController? _engaged;
    private bool _isVisible = true;
    private double _lastCombatTs = double.NegativeInfinity;
    private double _chosenAnewTs = double.NegativeInfinity;

    public event Action<GameCharacterController?>? OnEnemyVisionChange;

    public event Action<IUseTargetController?>? OnUseVisionChange;

    public GameCharacterController? EnemyTarget { get; private set; }

    public IUseTargetController? UseTarget { get; private set; }

    /// <summary>What a click would use, if the mouse is at anything. It is marked in place of the use target.</summary>
    public IUseTargetController? Pointed { get; set; }

    public float GetEnemyDetectionRadius() => Math.Max(5, PlayerModel.Weapon.AttackRange + 2);

    /// <summary>Adds all that are near, whether they can be used now or not.</summary>
    public void GetUseTargetsInUseRange(List<IUseTargetController> result) => result.AddRange(_useTargetContacts);

    /// <summary>Finds all within so many metres, whether they can be used now or not.</summary>
    public void Collect(float radius, List<IUseTargetController> result)
    {
        result.Clear();
        Battle.LocationGrid.QueryUseTargets(PlayerModel.Position, radius, result);
        QueryCharacters(radius);
        foreach (var character in _characters)
        {
            if (!character.Model.IsPlayer)
                result.Add(character);
        }

        _buildings.Clear();
        Battle.LocationGrid.QueryFollowers(PlayerModel.Position, radius, _buildings);
        foreach (var building in _buildings)
            result.Add(building);
        result.RemoveAll(static thing => !thing.IsPresent());
    }

    /// <summary>The next tick chooses anew.</summary>
    public void ResetUseTarget() => SetUseTarget(null);

    public void SetActiveVisualForUseTargetDecalController(bool state)
    {
        ResetUseTarget();
        _isVisible = state;
    }

    /// <summary>
    /// Whom a die is meant for: the one in the bar, if the player fights it or has worn it out. Else a murvel that fights goes before one that
    /// only stands nearer, and the one most easily caught before the others, be it a step too far off.
    /// </summary>
    public GameCharacterController? FindCatch(float reach)
    {
        var marked = EnemyTarget;
        if (marked is { Model.AvatarDescription.PetSkin: not null } && (marked == _picked || marked == _engaged || IsFighting(marked.Model)))
            return marked;

        var (best, bestWorth) = ((GameCharacterController?)null, float.NegativeInfinity);
        QueryCharacters(reach + ThrownOff);
        foreach (var character in _characters)
        {
            if (character.Model is not { IsPlayer: false, IsPet: false, AvatarDescription.PetSkin: not null } || !character.CheckEnemyAttack())
                continue;
            // Whoever deals with a machine means no murvel that they haven't touched.
            if (marked is { Model.AvatarDescription.PetSkin: null } && character.Model.Stats.Health.Percent >= 1)
                continue;
            if (GetCatchWorth(character) is var worth && worth > bestWorth)
                (best, bestWorth) = (character, worth);
        }

        return best;
    }

    /// <summary>The nearest angry enemy, also a few steps out of sight: whoever steps back from a blow still fights.</summary>
    public GameCharacterController? FindAngry() =>
        FindNearest(FightRange, static model => model.States.Agro.Activated);

    /// <summary>The nearest whom one could walk up to and strike.</summary>
    public GameCharacterController? FindAnybody() =>
        FindNearest(Player.Description.UseTargetDetectionRadius, model => !IsLeftInPeace(model));

    /// <summary>Whoever presses the attack key anew when nobody is angry any more means also those who live there in peace.</summary>
    public bool TryChooseAnew()
    {
        if (Player.Pets.CatchSystem.IsCatchProcessing || FindAngry() is not null)
            return false;
        _chosenAnewTs = Manager.TsNow.Now;
        return true;
    }

    /// <summary>Lives there in peace, and hasn't been struck.</summary>
    public bool IsPeaceful(CharacterModel model) =>
        model is { States.Agro.Activated: false, Stats.Health.Percent: >= 1 } && model.GetRelationTo(PlayerModel).Attitude != Attitude.Aggressive;

    /// <summary>Trees and rocks are struck, as enemies are. All else is taken by hand.</summary>
    public static bool IsStruck([NotNullWhen(true)] IUseTargetController? target) => target is LocationResourceController { ResourceModel.Description.ToolTag.Length: > 0 };

    public bool IsFindNear() => IsStruck(UseTarget) && GetRangeToTarget(UseTarget) < HandRange;

    /// <summary>
    /// Somebody to strike stands ahead of a player who only happens to pass a plant, or is nearer than what could be gathered. Whatever lies
    /// behind the player's back counts as further away.
    /// </summary>
    public bool IsSomebodyBeforeFind()
    {
        if (UseTarget is not { } find || Battle.PlayerController.PinnedTaskBehaviour?.IsFollowing(find) == true || FindAnybody() is not { } somebody)
            return false;
        if (GetCosineTo(somebody.Model.Position) > AheadCosine && !IsHidden(somebody.Model))
            return true;
        var isBehind = GetCosineTo(find.GetOrigin().Position) < 0;
        return GetRangeTo(somebody) < GetRangeToTarget(find) + (isBehind ? HiddenLoss : 0);
    }

    public bool IsWantedFindNear() => IsFindNear() && Battle.PlayerController.PinnedTaskBehaviour?.IsFollowing(UseTarget!) == true;

    /// <summary>The enemy in sight, if the player has chosen it or it attacks.</summary>
    public GameCharacterController? FindFoe() =>
        EnemyTarget is { } enemy && (enemy == _engaged || enemy.Model.States.Agro.Activated) ? enemy : null;

    /// <summary>Whom the player strikes stays the target while they fight, whoever else comes closer.</summary>
    public void Engage(GameCharacterController? enemy) => _engaged = enemy;

    /// <summary>An enemy that the player clicked stays the target for as long as it can be seen.</summary>
    public void Pick(GameCharacterController enemy)
    {
        _picked = enemy;
        SetEnemyTarget(FindEnemy());
    }

    public override void Update(double dt)
    {
        if (Player.IsCombatState())
            _lastCombatTs = Manager.TsNow.Now;
        SetEnemyTarget(FindEnemy());
        UpdateContacts();
        UpdateProximity();
        SetUseTarget(ChooseUseTarget());
        MarkUseTarget();
    }

    public override void Dispose()
    {
        (OnEnemyVisionChange, OnUseVisionChange, EnemyTarget, UseTarget) = (null, null, null, null);
        _useTargetUpdateList.ForEach(static near => near.ProcessUseContact(start: false, detach: true));
        _useTargetUpdateList.Clear();
        base.Dispose();
    }

    private GameCharacterController? FindEnemy()
    {
        if (_picked.Alive() && _picked.CheckEnemyAttack() && _picked.Model.Position.IsInRangeXZ(PlayerModel.Position, FightRange))
            return _engaged = _picked;
        _picked = null;
        var function = Player.Description.EnemyTargetSelection.GetFunction(Player.Experiments.SelectionWeightFunction);
        var (best, bestWeight, isEngagedNear) = ((GameCharacterController?)null, float.NegativeInfinity, false);
        QueryCharacters(GetEnemyDetectionRadius());
        foreach (var character in _characters)
        {
            if (character.Model is not { IsPlayer: false, IsPet: false } model || !character.CheckEnemyAttack())
                continue;
            isEngagedNear |= character == _engaged;
            if (IsLeftInPeace(model))
                continue;
            // Whom the task is about goes before whoever else stands around, but not before somebody who attacks.
            var isWanted = !Player.IsCombatState() && Battle.PlayerController.PinnedTaskBehaviour?.IsFollowing(character) == true;
            var weight = function.GetTargetWeight(PlayerModel.Forward, PlayerModel, model) + (isWanted ? WantedAdvantage : 0)
                - (IsHidden(model) ? HiddenLoss : 0) - (Player.IsCombatState() && IsPeaceful(model) ? PeacefulLoss : 0);
            if (weight > bestWeight)
                (best, bestWeight) = (character, weight);
        }

        if (isEngagedNear && IsStillMeant(_engaged!.Model, best?.Model))
            return _engaged;
        _engaged = null;
        return best;
    }

    /// <summary>Who doesn't strike back gives way to somebody who attacks, and who is out of reach to somebody who attacks and isn't.</summary>
    private bool IsStillMeant(CharacterModel engaged, CharacterModel? other) => other is not { States.Agro.Activated: true }
        ? engaged.States.Agro.Activated || PlayerModel.States.AttackPressed.Activated
        : engaged.States.Agro.Activated && (PlayerModel.TargetInWeaponRange(engaged) || !PlayerModel.TargetInWeaponRange(other));

    private bool IsLeftInPeace(CharacterModel model) =>
        Manager.TsNow.Now < _lastCombatTs + PeaceTime && Manager.TsNow.Now > _chosenAnewTs + PeaceTime
        && !model.States.Agro.Activated && !model.Position.IsInRangeXZ(PlayerModel.Position, PeaceRange)
        && model.GetRelationTo(PlayerModel).Attitude != Attitude.Aggressive;

    private bool IsHidden(CharacterModel model) => IsWalledOff(model.Position, reach: 1);

    private bool IsWalledOff(Vector3 place, float reach) =>
        !Manager.PathfindingManager.Raycast(PlayerModel.Position, place).IsInRangeXZ(place, reach);

    /// <summary>How far somebody seems to be who is outside the range of the enemy that is marked.</summary>
    private float GetRangeTo(GameCharacterController character)
    {
        var way = character.Model.Position - PlayerModel.Position;
        return way.Length() + (IsHidden(character.Model) ? HiddenLoss : 0) + (Vector3.Dot(way, PlayerModel.Forward) < 0 ? HiddenLoss : 0)
            - (Battle.PlayerController.PinnedTaskBehaviour?.IsFollowing(character) == true ? WantedAdvantage : 0);
    }

    private GameCharacterController? FindNearest(float radius, Func<CharacterModel, bool> fits)
    {
        QueryCharacters(radius);
        return _characters
            .Where(character => character.Model is { IsPlayer: false, IsPet: false } model && fits(model) && character.CheckEnemyAttack())
            .MinBy(GetRangeTo);
    }

    private static bool IsFighting(CharacterModel model) => model.States.Agro.Activated || model.Stats.Health.Percent < 1;

    private float GetCatchWorth(GameCharacterController murvel)
    {
        if (!IsFighting(murvel.Model))
            return murvel == EnemyTarget ? 0 : Math.Min(-GetRangeTo(murvel), -1);
        return FightWorth + (Player.Pets.CatchSystem.PredictCatchChance(murvel.Model)?.Chance ?? 0) + (murvel == EnemyTarget ? MarkedWorth : 0);
    }

    private void QueryCharacters(float radius)
    {
        _characters.Clear();
        Battle.LocationGrid.QueryCharacters(PlayerModel.Position, radius, _characters);
    }

    private void UpdateContacts()
    {
        (_useTargetContactsLastStage, _useTargetContacts) = (_useTargetContacts, _useTargetContactsLastStage);
        Collect(Player.Description.UseTargetDetectionRadius, _useTargetContacts);
    }

    private void UpdateProximity()
    {
        foreach (var contact in _useTargetContacts)
        {
            if (contact is IUseTargetDetectionUpdatable near && !_useTargetContactsLastStage.Contains(contact)
                && near.ProcessUseContact(start: true, detach: false))
                _useTargetUpdateList.Add(near);
        }

        for (var i = _useTargetUpdateList.Count - 1; i >= 0; i--)
        {
            var near = _useTargetUpdateList[i];
            var isLost = !_useTargetContacts.Contains((IUseTargetController)near);
            if (!near.ProcessUseContact(start: false, detach: isLost) || isLost)
                _useTargetUpdateList.RemoveAt(i);
        }
    }

    /// <summary>
    /// Takes the nearest person, chest or building, unless something to gather is nearer. What can be gathered is everywhere: that the
    /// task asks for it only puts it before others of its kind, and a pebble behind the player counts as further away.
    /// </summary>
    private IUseTargetController? ChooseUseTarget()
    {
        var (best, bestWeight, bestRange) = ((IUseTargetController?)null, float.PositiveInfinity, float.PositiveInfinity);
        var (find, findWeight, findRange, isBestMet) = (best, bestWeight, bestRange, false);

        // Nobody sits down on the bench beside what the task has led them to, or opens the pot beside the way to its person or chest.
        // The waystone is part of the nexus, and gives way when that is the task; the map travels from there as well. When the way leads
        // to the waystone, a nexus that can't be raised yet gives way to it.
        var (isPinnedNear, isPinnedAhead, isNexusPinned, isStonePinned) = (false, false, false, false);
        foreach (var contact in _useTargetContacts)
        {
            if (Battle.PlayerController.PinnedTaskBehaviour?.IsFollowing(contact) != true)
                continue;
            isPinnedNear |= contact is BuildingController;
            isNexusPinned |= contact is NexusBuildingController;
            isStonePinned |= contact is TeleportTargetController;
            isPinnedAhead |= IsSmall(contact) && IsAhead(contact);
        }

        foreach (var contact in _useTargetContacts)
        {
            if (!contact.CheckUse() || (PlayerModel.States.Dragbox.Activated && contact is not IDragboxSlotHandler))
                continue;

            var range = GetRangeToTarget(contact);
            var isPinned = Battle.PlayerController.PinnedTaskBehaviour?.IsFollowing(contact) == true;
            var pinnedRange = range - (isPinned ? PinnedAdvantage : 0);
            if (contact is LocationResourceController)
            {
                var behindLoss = GetBehindLoss(contact);
                var weight = pinnedRange + behindLoss - (IsLoot(contact) ? LootAdvantage : 0);
                if (weight < findWeight)
                    (find, findWeight, findRange) = (contact, weight, range + behindLoss);
            }
            else if (isPinned || range < StandingRange)
            {
                var weight = isPinned && contact is BuildingController ? range - PinnedBuildingAdvantage
                    : isNexusPinned && contact is TeleportTargetController ? range + WantedAdvantage
                    : isStonePinned && contact is NexusBuildingController { Building.Collection.Description.Recipe: { } recipe }
                        && Player.Recipes.NeedBattlepassLevel(recipe) ? range + WantedAdvantage
                    : (contact is InteractibleDecorationBuildingController && isPinnedNear)
                        || (contact is BuildingController && isPinnedAhead && !IsAhead(contact)) ? range + PinnedAdvantage : pinnedRange;
                var isSmall = IsSmall(contact);
                if (isSmall && IsAhead(contact))
                    weight -= FacedAdvantage;
                if (weight < bestWeight)
                    (best, bestWeight, bestRange, isBestMet) = (contact, weight, pinnedRange, isPinned || isSmall);
            }
        }

        if (find is not null && best is not null && isBestMet && !IsLoot(find) && !IsWalledOff(best.GetOrigin().Position, MeetingRange))
        {
            // Who looks that way means it, also while the task wants all that lies about.
            var (toBest, toFind) = (GetCosineTo(best.GetOrigin().Position), GetCosineTo(find.GetOrigin().Position));
            var isFindWanted = Battle.PlayerController.PinnedTaskBehaviour?.IsFollowing(find) == true;
            if (toBest > toFind || (toBest > AheadCosine && !isFindWanted))
                bestRange -= MeetingAdvantage;
            if (IsSmall(best) && !isFindWanted && toBest > TurnedAwayCosine && bestRange < MeetingRange)
                return best;
        }

        var chosen = findRange < bestRange ? find : best;
        return Battle.PlayerController.UseBehaviors.IsPassing(chosen) ? null : chosen;
    }

    private float GetBehindLoss(IUseTargetController target) => BehindLoss * (0.5f - (0.5f * GetCosineTo(target.GetOrigin().Position)));

    /// <summary>1 straight ahead of the player, -1 right behind.</summary>
    private float GetCosineTo(Vector3 place)
    {
        var way = (place - PlayerModel.Position).xz();
        return way == Vector2.Zero ? 1 : Vector2.Dot(PlayerModel.Forward.xz(), Vector2.Normalize(way));
    }

    private bool IsAhead(IUseTargetController target) => GetCosineTo(target.GetOrigin().Position) > AheadCosine;

    private static bool IsSmall(IUseTargetController target) => target is GameCharacterController or LocationChestController;

    public static bool IsLoot(IUseTargetController target) =>
        target is LocationResourceController { ResourceModel.Description.InteractBehaviour: { TakeLootInventory: true } };

    /// <summary>A big thing is as near as its edge.</summary>
    private float GetRangeToTarget(IUseTargetController target)
    {
        var pad = target switch
        {
            GameCharacterController character => 0.5f * character.Model.Radius,
            LocationChestController { EntryPointContainer: { } entry } => 0.5f * entry.SelectionDecalRadius,
            LocationResourceController { EntryPointContainer: { } entry } => 0.8f * entry.SelectionDecalRadius,
            BuildingController { EntryPointContainer: { EntryPoints.Count: > 0 } entry } =>
                Vector3.Distance(entry.Origin.Position, entry.GetInteractionPoint(PlayerModel.Position)),
            _ => 0,
        };
        var way = target.GetOrigin().Position - PlayerModel.Position;
        var distance = MathF.Abs(way.Y) < LevelTolerance ? way.xz().Length() : way.Length();
        return Math.Min(distance, Math.Max(distance - pad, target is BuildingController ? MinBuildingRange : MinPaddedRange));
    }

    private void SetEnemyTarget(GameCharacterController? target)
    {
        if (target == EnemyTarget)
            return;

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
        MarkUseTarget();
    }

    /// <summary>An outlined tree would draw the eye away from a fight.</summary>
    private void MarkUseTarget()
    {
        var target = Player.IsCombatState() ? null : Pointed ?? UseTarget;
        if (target == _marked)
            return;

        _marked = target;
        if (!_isVisible)
            return;

        var marker = Battle.UseTargetController;
        if (target is not Component { Owner: var shown })
            marker.Hide();
        else if (target is IBuildingUseTarget { Building.Description: var kind } building)
            marker.Show(shown, building.NameTerm.ToLocalized(), kind.WorkbenchTypeIcon, target.GetOrigin(), building.HudOffset);
        else
            marker.Show(shown);
    }
}
