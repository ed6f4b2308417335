/*
 * Counts what happens to the player and the pet during one visit, and has it reported at the start
 * and the end. The constructor subscribes to the models, notes the starting state and sends the
 * enter event. Handlers and the public methods then add to the tallies until Dispose, or an
 * earlier pause, sends the leave event. The wear of single items is left to
 * DurabilityBattleAnalytics, which exists only where the location calls for it.
 */
using Murvel.Client.Characters;
using Murvel.Client.Shop;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Keeps the tallies of one visit to a location. The events that tell of them are in <c>BattleAnalytics.Events.cs</c>.</summary>
public sealed partial class BattleAnalytics : BattleBehaviour, IBattlePart
{
    private const string WendigoId = "brk_mob_wendigo_night";

    private static readonly string[] UntrackedLocations = ["home", "Broken_bridge", "Indians_mountains", "Stone_Fall", "Town"];

    /// <summary>
    /// Kept apart from the visit's other subscriptions, since these must be renewed whenever
    /// another pet comes out.
    /// </summary>
    private readonly Subscriptions _ofPet = new();

    /// <summary>Experience that comes in many small amounts is reported once, on leaving.</summary>
    private readonly OrderedDictionary<string, (int Amount, bool LevelUp)> _batchedExp = new() { ["kill"] = default, ["gather"] = default };

    /// <summary>
    /// Null where wear isn't tracked, so each use goes through a null check.
    /// </summary>
    private readonly DurabilityBattleAnalytics? _durability;
    private int _healthHealed;
    private int _healthLost;
    private int _petHealthLost;
    private int _petWoundsCount;
    private int _healthLostToWendigo;
    private int _weaponDurabilityDiff;
    private int _armorDurabilityDiff;
    private int _frags;
    private int _binocularsUseCount;
    private int _bestCanyonScore;
    private bool _isDead;
    private bool _wendigoMetPlayer;
    private bool _isTeleportOut;
    /// <summary>
    /// Set when a purchase starts and used up by the next pause.
    /// </summary>
    private bool _dontSendLeaveAnalyticsOnNextPause;
    private string? _customLeaveContext;

    /// <param name="battle">Its characters are ready.</param>
    /// <param name="isTeleportIn">The player came by a teleport.</param>
    public BattleAnalytics(BattleController battle, bool isTeleportIn) : base(battle)
    {
        if (NeedTrackDurabilityInLocation())
            _durability = new DurabilityBattleAnalytics(battle, Carried);

        Listen(Player.NavigationMap, nameof(NavigationMapModel.OnLocationChanged), HandleLocationChanged);
        Listen(Player, nameof(Player.OnPlayerExperienceResourceTrySendAnalytics), HandleExperience);
        Listen(PlayerModel.Stats.Health, nameof(HealthStatModel.AmountChanged), HealthOnAmountChanged);
        Listen(PlayerModel, nameof(PlayerModel.OnHit), CharacterOnOnHit);
        Listen(PlayerModel, nameof(PlayerModel.OnDeath), () => { _isDead = true; });
        Listen(Player.Pets.Pets, nameof(PetsModel.SpawnedPetChanged), WatchPet);
        Listen(Manager.PaymentsManager, nameof(PaymentsManager.OnStartPurchasing), () => { _dontSendLeaveAnalyticsOnNextPause = true; });
        Listen(World.Ladders.LadderCanyonChallenge, nameof(LadderCanyonChallengeModel.OnChallengeFinish), OnCanyonChallengeFinished);
        // The event tells only of changes, so a pet that is already out has to be picked up by
        // hand.
        WatchPet();

        _startTime = battle.Stage.Time.RealNow;
        // Must be ready before the enter event, because SendArea puts these fields first in every
        // area event.
        _start = DescribeStart();
        SendEnterAnalytics(isTeleportIn);
    }

    /// <summary>
    /// The last report, sent from Dispose, still reads the player's model, so this has to end while
    /// the characters exist.
    /// </summary>
    public bool EndsBeforeCharacters => true;

    private string LevelId => Battle.Location.Description.Id;

    /// <summary>On the world map, where a place may have several levels.</summary>
    private string PlaceId => Battle.Location.GlobalMapLocationId;

    public override void Dispose()
    {
        // Listening ends before the report, so the tallies no longer change while it is put
        // together.
        base.Dispose();
        _ofPet.End();
        SendLeaveAnalytics();
    }

    /// <summary>A game that is put aside may never come back, so the visit is reported; but a store's window is no reason.</summary>
    public void OnPause(bool isPause)
    {
        if (!isPause)
            return;

        if (_dontSendLeaveAnalyticsOnNextPause)
        {
            _dontSendLeaveAnalyticsOnNextPause = false;
            return;
        }

        // A context given earlier through SetLeaveContext is kept. After this report the later
        // Dispose sends no second one.
        _customLeaveContext ??= "game_pause";
        SendLeaveAnalytics();
    }

    /// <summary>
    /// Players don't count as frags, judged by the avatar's id; anything else adds one.
    /// </summary>
    public void AddFrag(string avatarId) => _frags += PlayerDescription.IsPlayer(avatarId) ? 0 : 1;

    /// <param name="value">Points lost.</param>
    public void WeaponDurabilityChanged(int value) => _weaponDurabilityDiff += value;

    public void AddBinocularsUse() => _binocularsUseCount++;

    public void SetWendigoMetPlayer() => _wendigoMetPlayer = true;

    public void SetLeaveContext(string context) => _customLeaveContext = context;

    public void TrackPlayerSeenInventories(IInventories inventories) => _durability?.TrackPlayerSeenInventories(inventories);

    public void TrackStackRemovedByPlayer(IInventoryStack stack) => _durability?.TrackStackRemovedByPlayer(stack);

    private static int CountDurable(IInventories inventories, string tag) =>
        inventories.GetAllStacks().Count(stack => stack is DurabilityInventoryStack && stack.GetDescription().Tags.Contains(tag));

    /// <summary>
    /// Tracked unless the place is in the list or among the trader event's locations. If that event
    /// isn't defined, the lookup gives null, which counts as not being there.
    /// </summary>
    private bool NeedTrackDurabilityInLocation() =>
        !UntrackedLocations.Contains(PlaceId)
        && World.References.GlobalMapEvents.GetValueOrDefault("trader")?.Locations.Any(place => place.Id == PlaceId) is not true;

    /// <summary>
    /// Runs anew at each enumeration, so callers get what is carried at that moment. The wagon
    /// counts only when it is built and stands at this location.
    /// </summary>
    private IEnumerable<IInventories> Carried()
    {
        yield return PlayerModel.Inventories;
        yield return PlayerModel.Equip;
        if (Player.Transport.IsActive)
            yield return Player.Transport.Inventories;
        if (Player.Wagon.IsWagonBuilt() && Player.Wagon.GlobalMapLocationId == Battle.Location.GlobalMapLocationId
            && Player.Wagon.GetWagonBuilding() is { } wagon)
            yield return wagon.Inventories;
    }

    private void HandleLocationChanged() => _isTeleportOut = World.GlobalMapMovement.Entrance is { IsTeleport: true };

    private void HandleExperience(string place, string subPlace, int delta, bool levelGained)
    {
        // Sums the batched sources: 5 and then 7 for a kill, the second with a level gained,
        // become 12 and true. Any other source is sent at once with its sub-place.
        if (_batchedExp.TryGetValue(place, out var sum))
            _batchedExp[place] = (sum.Amount + delta, sum.LevelUp || levelGained);
        else
            Manager.AnalyticsManager.SendExpGained(delta, levelGained, place, subPlace);
    }

    private void HealthOnAmountChanged(int oldAmount, int newAmount)
    {
        // Gains and losses are kept apart instead of cancelling out: 100 to 70 to 90 gives 30 lost
        // and 20 healed.
        _healthHealed += Math.Max(0, newAmount - oldAmount);
        _healthLost += Math.Max(0, oldAmount - newAmount);
    }

    private void CharacterOnOnHit(HitParams hit)
    {
        // Reckoned from the number of durable armour pieces worn, not read from them: a hit with
        // three pieces on adds 6.
        _armorDurabilityDiff += 2 * CountDurable(PlayerModel.Equip, "armor");
        if (hit.Attacker?.AvatarId == WendigoId)
            _healthLostToWendigo += hit.Damage;
    }

    private void WatchPet()
    {
        // Drops the former pet first, so that its later changes aren't counted along with the new
        // one's.
        _ofPet.End();
        var pet = Player.Pets.Pets.SpawnedPet?.CharacterModel;
        _ofPet.Add(
            pet?.Stats.Health, nameof(HealthStatModel.AmountChanged), (int old, int now) => { _petHealthLost += Math.Max(0, old - now); });
        // The state also changes when the wound ends; only its beginning counts.
        _ofPet.Add(pet?.States.Wounded, nameof(State.Changed), (State wounded) => { _petWoundsCount += wounded.Activated ? 1 : 0; });
    }
}
