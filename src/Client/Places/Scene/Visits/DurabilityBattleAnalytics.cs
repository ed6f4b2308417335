/*
 * Records the durability with which each item enters the visit and leaves it, where it came from
 * and what became of it. Items are registered when carried at the start, taken from the inbox or
 * seen in the location; following their changes is a separate matter, tied to inventory and
 * equipment. OnLeaveLocation settles the final statuses and must run before the last
 * CollectAnalyticsData. Pets in the pocket are noted at the start and reported as further rows,
 * with health in place of durability.
 */
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Follows the wear of all that the player carries or finds during a visit, and the health of the pets in the pocket.</summary>
public sealed class DurabilityBattleAnalytics : BattleBehaviour
{
    private const string LogTag = "#DurabilityAnalyticsAccumulator# ";

    /// <summary>
    /// By the stack's InstanceId, so two items of one kind have separate rows. The order of
    /// registering is the order in the report.
    /// </summary>
    private readonly OrderedDictionary<int, DurabilityStackTrackInfo> _stackTrackInfos = [];
    private readonly List<PetTrackInfo> _pocketPetTrackInfos;
    /// <summary>
    /// Holds the stacks whose event is subscribed to, so that none is subscribed twice and all can
    /// be released at the end.
    /// </summary>
    private readonly HashSet<DurabilityInventoryStack> _followed = [];
    /// <summary>
    /// A function, not a list, because what is carried at leaving differs from what was carried at
    /// the start.
    /// </summary>
    private readonly Func<IEnumerable<IInventories>> _carried;

    /// <param name="battle">The visit begins with it.</param>
    /// <param name="carried">All in which the player takes things along.</param>
    public DurabilityBattleAnalytics(BattleController battle, Func<IEnumerable<IInventories>> carried) : base(battle)
    {
        _carried = carried;
        foreach (var stack in CarriedStacks)
        {
            TrackStackInInventory(stack);
            Follow(stack);
        }

        Listen(Player.ShopInbox, nameof(Player.ShopInbox.ItemTaken), (IInventoryStack stack, int _) => TrackStackFromInbox(stack));
        foreach (var inventories in (IInventories[])[PlayerModel.Inventories, PlayerModel.Equip])
        {
            // Coming into the inventory only starts the following. The row itself comes from one
            // of the Register paths.
            Listen(inventories, nameof(inventories.InventoryStackAdded), Follow);
            Listen(inventories, nameof(inventories.InventoryStackRemoved), Unfollow);
        }

        // The list of pets is fixed here; one that enters the pocket later gets no row.
        _pocketPetTrackInfos = Pocket.ConvertAll(static pet => new PetTrackInfo(pet.ProtoPetDescription.Id, HealthOf(pet)));
    }

    private bool TestsAnalytics => Manager.Settings.Development.TestAnalytics;

    private List<PetModel> Pocket => Player.Pets.PetPocket.Pocket;

    private IEnumerable<IInventoryStack> CarriedStacks => _carried().SelectMany(static inventories => inventories.GetAllStacks());

    public void OnLeaveLocation()
    {
        // What is still carried gets TookFromLocation, whatever its status was before, items
        // brought along included.
        foreach (var stack in CarriedStacks)
            TrackStackFromLocation(stack);
        Dispose();
        RefreshPocketPets();
    }

    public override void Dispose()
    {
        // Ends what Listen subscribed to. The stacks' own events were joined directly, so they are
        // left by hand below.
        base.Dispose();
        foreach (var stack in _followed)
            stack.DurabilityChanged -= TrackChangeDurability;
        _followed.Clear();
    }

    public void TrackPlayerSeenInventories(IInventories inventories)
    {
        foreach (var stack in inventories.GetAllStacks())
            TrackStackFoundInLocation(stack);
    }

    public void TrackStackRemovedByPlayer(IInventoryStack stack) => SetStatus(stack, StackStatus.RemovedByPlayer);

    /// <summary>Five lists with an entry for each item, then for each pet.</summary>
    public Field[] CollectAnalyticsData()
    {
        // All five lists are made from these same rows, so the entries at one position belong to
        // the same item or pet.
        var rows = _stackTrackInfos.Values.Concat(_pocketPetTrackInfos.Select(Describe)).ToList();
        return
        [
            List("equip_name", static row => row.StackId),
            List("equip_source", static row => ((int)row.StackSource).ToStringLookup()),
            List("equip_durability_in", static row => row.StartDurability.ToStringLookup(2)),
            List("equip_durability_out", static row => row.EndDurability.ToStringLookup(2)),
            List("equip_status", static row => ((int)row.StackStatus).ToStringLookup()),
        ];

        Field List(string key, Func<DurabilityStackTrackInfo, string> entry) => new(key, string.Join(',', rows.Select(entry)));
    }

    /// <summary>The same in the middle of a visit.</summary>
    public Field[] CollectCurrentAnalyticsData()
    {
        RefreshPocketPets();
        return CollectAnalyticsData();
    }

    private static double HealthOf(PetModel pet) => pet.CharacterModel.Stats.Health.Percent;

    /// <summary>
    /// Puts a pet into the shape of an item row, so that both go through the same lists; its health
    /// ratios fill the durability columns.
    /// </summary>
    private static DurabilityStackTrackInfo Describe(PetTrackInfo pet) => new(pet.ProtoPetId, StackSourceType.InInventory, pet.StartHealthRatio)
    {
        EndDurability = pet.EndHealthRatio, StackStatus = StackStatus.None,
    };

    private void RefreshPocketPets()
    {
        foreach (var start in _pocketPetTrackInfos)
        {
            // A pet that has left the pocket keeps the last health noted for it.
            if (Pocket.Find(pet => pet.ProtoPetDescription.Id == start.ProtoPetId) is { } now)
                start.EndHealthRatio = HealthOf(now);
        }
    }

    private void TrackStackInInventory(IInventoryStack stack) => Register(stack, StackSourceType.InInventory);

    private void TrackStackFromInbox(IInventoryStack stack) => Register(stack, StackSourceType.GetFromInbox);

    private void TrackStackFoundInLocation(IInventoryStack stack) => Register(stack, StackSourceType.FindInLocation);

    private void TrackStackFromLocation(IInventoryStack stack) => SetStatus(stack, StackStatus.TookFromLocation);

    private DurabilityStackTrackInfo? Find(DurabilityInventoryStack stack, string step, string change)
    {
        // A miss is an expected case and gives null, which callers take as nothing to do; it is
        // logged only when analytics are being tested.
        if (_stackTrackInfos.TryGetValue(stack.InstanceId, out var info))
            return info;
        if (TestsAnalytics)
            Battle.Stage.Log.Error($"{LogTag}{step}{stack.GetDescription().Id}({stack.InstanceId}) failed to change {change}, not registered");
        return null;
    }

    private void Register(IInventoryStack stack, StackSourceType source)
    {
        // The first registration wins. An item brought along, put into a chest and then seen there
        // stays InInventory with its first durability. Stacks without durability are ignored.
        if (stack is DurabilityInventoryStack worn
            && _stackTrackInfos.TryAdd(worn.InstanceId, new(worn.GetDescription().Id, source, worn.NormalizedDurability)))
            LogStep($"[{source}] {worn.GetDescription().Id} [{worn.InstanceId}]");
    }

    private void SetStatus(IInventoryStack stack, StackStatus status)
    {
        if (stack is not DurabilityInventoryStack worn || Find(worn, string.Empty, "status") is not { } info)
            return;

        LogStep($"{info.StackId}({worn.InstanceId}) {info.StackStatus} -> {status}");
        info.StackStatus = status;
    }

    private void LogStep(string text)
    {
        if (TestsAnalytics)
            Battle.Stage.Log.Info(LogTag + text);
    }

    private void Follow(IInventoryStack stack)
    {
        // Add gives false for a stack already followed, so moving it from inventory to equipment
        // doesn't make each change count twice.
        if (stack is DurabilityInventoryStack worn && _followed.Add(worn))
            worn.DurabilityChanged += TrackChangeDurability;
    }

    /// <summary>One that is put on or taken off leaves one place only after it has come to the other.</summary>
    private void Unfollow(IInventoryStack stack)
    {
        // Both places are searched, since the removal from one may be half of a move to the other;
        // only a stack that is in neither is let go.
        if (stack is DurabilityInventoryStack worn && !PlayerModel.Inventories.GetAllStacks().Contains(stack)
            && !PlayerModel.Equip.GetAllStacks().Contains(stack) && _followed.Remove(worn))
            worn.DurabilityChanged -= TrackChangeDurability;
    }

    private void TrackChangeDurability(DurabilityInventoryStack stack, int oldDurability, int newDurability)
    {
        if (Find(stack, "[TrackChangeDurability] ", "durability") is not { } info)
            return;

        // The normalized value is stored, like the one noted at registering, so start and end can
        // be compared; the raw number serves only to detect breaking.
        info.EndDurability = stack.NormalizedDurability;
        LogStep($"[TrackChangeDurability] {info.StackId} [{stack.InstanceId}] to {info.EndDurability}");
        if (newDurability == 0)
            SetStatus(stack, StackStatus.Broken);
    }
}
