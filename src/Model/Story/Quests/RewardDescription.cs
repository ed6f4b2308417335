/*
 * Reads one design-data node into a reward and hands that reward to the player. The constructor
 * keeps ids and amounts and refuses a node with two kinds; CacheDependencies then looks the ids
 * up, and until it has run Award has no item, pet, DNA or token to give. Award passes items
 * through AwardItems, which sends them to the shop inbox or, by AwardToInventory, to the backpack
 * with the inbox for the rest. IsSame and GetClientAnalyticsResourceId compare raw ids, so they
 * work before the lookup too.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>
/// One reward of a quest, a battle-pass level or the calendar: an item, a pet, DNA, tokens, gold, VIP days or levels. It is of
/// one kind only. Its owner calls <see cref="CacheDependencies"/> when all tables exist.
/// </summary>
public sealed partial class RewardDescription
{
    /// <summary>
    /// Stands in when the node sets no view_priority, so in a rising sort such a reward comes after
    /// those with a smaller number.
    /// </summary>
    private const int DefaultViewPriority = 9999;

    private readonly string _stackId;
    private readonly string _stackPresetId;
    private readonly string _petPresetId;
    private readonly string _codexPetId;
    private readonly string _masteryTokenId;
    private readonly string _battlepassId;
    private readonly string _icon;
    /// <summary>
    /// Position of the reward's kind in the constructor's isOfKind array, from 0 for a stack to 7
    /// for levels, or -1 when the node names no kind, which the constructor lets pass.
    /// </summary>
    private readonly int _kind;

    /// <param name="battlepassId">The pass that levels are for, whichever the node names.</param>
    public RewardDescription(RawNode node, string battlepassId = "")
    {
        _stackId = node.GetString("stack_id");
        _stackPresetId = node.GetString("inventory_stack_preset_id");
        _petPresetId = node.GetString("pet_preset_id");
        _codexPetId = node.GetString("codex_pet_id");
        _masteryTokenId = node.GetString("mastery_token_id");
        // The pass id alone makes no level reward: isOfKind looks at the amount of levels, so a
        // caller may pass the id for a reward of any kind.
        _battlepassId = battlepassId.Length > 0 ? battlepassId : node.GetString("battlepass_id");
        _icon = node.GetAddress("icon");
        // An amount counts only beside its id. Without the id it stays 0, whatever the node says,
        // and so can't add a second kind.
        StackAmount = _stackId.Length > 0 ? node.GetInt("stack_amount") : 0;
        PetDnaAmount = _codexPetId.Length > 0 ? node.GetInt("pet_dna_amount") : 0;
        MasteryTokenAmount = _masteryTokenId.Length > 0 ? node.GetInt("mastery_token_amount") : 0;
        GoldAmount = node.GetInt("gold_amount");
        VipDays = node.GetInt("vip_days");
        BattlepassLevelsAmount = node.GetInt("battlepass_levels");
        HideCounter = node.GetBool("hide_counter");
        ViewPriority = node.GetInt("view_priority", DefaultViewPriority);

        // One entry for each kind. A node with a stack_id and a gold_amount of 50 sets two of them
        // and throws with "Count: 2". A new kind needs an entry here, or IsSame can't recognise
        // it.
        bool[] isOfKind =
        [
            _stackId.Length > 0, _stackPresetId.Length > 0, _petPresetId.Length > 0, _codexPetId.Length > 0, _masteryTokenId.Length > 0,
            HasGold, VipDays > 0, BattlepassLevelsAmount > 0,
        ];
        // Finds the first true entry, which is also the only one in a reward that gets past the
        // check below.
        _kind = Array.IndexOf(isOfKind, true);
        if (isOfKind.Count(true) is > 1 and var kinds)
            throw new InvalidDataException($"Reward can only have one type of reward. Count: {kinds}");
    }

    /// <summary>
    /// Null until CacheDependencies has run, and afterwards too when the node has no stack_id; the
    /// other looked-up descriptions follow the same rule.
    /// </summary>
    public InventoryStackDescription? Stack { get; private set; }

    public int StackAmount { get; }

    public InventoryStackPresetDescription? StackPreset { get; private set; }

    /// <summary>The item that is given, as it is or by a preset.</summary>
    public InventoryStackDescription? Item => Stack ?? StackPreset?.Stack;

    public PetPresetDescription? PetPreset { get; private set; }

    public PetCodexRecordDescription? CodexPet { get; private set; }

    public int PetDnaAmount { get; }

    public MasteryTokenDescription? MasteryToken { get; private set; }

    public int MasteryTokenAmount { get; }

    public int GoldAmount { get; }

    public int VipDays { get; }

    public int BattlepassLevelsAmount { get; }

    public BattlepassDescription? BattlepassLevelsTarget { get; private set; }

    /// <summary>A cell shows no amount.</summary>
    public bool HideCounter { get; }

    /// <summary>Windows sort rewards by this, rising.</summary>
    public int ViewPriority { get; }

    public bool HasGold => GoldAmount > 0;

    /// <summary>The server grants it, not <see cref="Award"/>.</summary>
    public bool IsServerReward => HasGold || VipDays > 0;

    /// <summary>What comes with the purchase of a reward line, if its node names levels or an item.</summary>
    public static RewardDescription? ReadLineBonus(RawNode node, string battlepassId) =>
        node.GetInt("battlepass_levels") > 0 || node.GetString("stack_id").Length > 0 ? new RewardDescription(node, battlepassId) : null;

    public void CacheDependencies(References references)
    {
        Stack = Find(references.InventoryStacks, _stackId);
        StackPreset = Find(references.InventoryStackPresets, _stackPresetId);
        PetPreset = Find(references.PetsPresets, _petPresetId);
        // The cast narrows a codex record to a pet's. An id of another sort of record fails here,
        // while the tables are being linked, and not at the award.
        CodexPet = _codexPetId.Length > 0 ? (PetCodexRecordDescription)references.CodexRecords[_codexPetId] : null;
        MasteryToken = Find(references.MasteryTokens, _masteryTokenId);
        // Filled whenever a pass id is known, even with 0 levels, so test BattlepassLevelsAmount
        // and not this to learn whether levels are given.
        BattlepassLevelsTarget = Find(references.Battlepasses, _battlepassId);

        static T? Find<T>(Descriptions<T> table, string id) => id.Length > 0 ? table[id] : default;
    }

    /// <summary>
    /// With one kind at most, the order of the arms doesn't matter. The last arm serves levels and
    /// whatever has no count: 3 levels give 3, a pet preset gives Max(1, 0) = 1. Before
    /// CacheDependencies a stack of 5 also lands there and gives 1.
    /// </summary>
    public int GetAmount() => this switch
    {
        { HasGold: true } => GoldAmount,
        { Stack: not null } => StackAmount,
        { StackPreset: { } preset } => preset.StackAmount,
        { CodexPet: not null } => PetDnaAmount,
        { MasteryToken: not null } => MasteryTokenAmount,
        { VipDays: > 0 } => VipDays,
        _ => Math.Max(1, BattlepassLevelsAmount),
    };

    /// <summary>Whether both give the same thing, in whatever amounts.</summary>
    public bool IsSame(RewardDescription other) =>
        _kind >= 0 && _kind == other._kind && GetClientAnalyticsResourceId() == other.GetClientAnalyticsResourceId();

    /// <summary>
    /// At most one part has text, so the sum is a plain id. Gold and VIP days give an empty text
    /// for both, which is why IsSame compares _kind first.
    /// </summary>
    public string GetClientAnalyticsResourceId() =>
        _stackId + _stackPresetId + _petPresetId + _codexPetId + _masteryTokenId + (BattlepassLevelsAmount > 0 ? _battlepassId : null);

    /// <summary>Gives all but gold, VIP days and levels. Items that find no room in the backpack go to the inbox.</summary>
    /// <param name="itemType">What the inbox says that the items are for.</param>
    /// <param name="petAnalyticsGainedContext">Has a new pet reported as gained.</param>
    public void Award(
        World world,
        bool toPlayerInventory,
        ShopV2InboxItemType itemType,
        string petAnalyticsSource,
        string petAnalyticsSubSource,
        AnalyticsMurvelGainedContext? petAnalyticsGainedContext = null)
    {
        var player = world.Player;
        // The choice between backpack and inbox concerns items alone; the pet, DNA and tokens
        // below go straight to the player either way.
        AwardItems(world, toPlayerInventory, itemType);
        if (PetPreset is not null)
        {
            var sources = world.References.BuiltinPetSources;
            // Every item type other than a battle-pass level reward has its pet recorded as from
            // the shop.
            var source = itemType == ShopV2InboxItemType.Battlepass_level_reward ? sources.FromBattlepass : sources.FromShop;
            player.Pets.Pets.AddPetFromPetPreset(
                PetPreset.Id, petAnalyticsSource, petAnalyticsSubSource, source, context: petAnalyticsGainedContext);
        }
        if (CodexPet is not null && PetDnaAmount > 0)
            player.Codex.Pets.AddDna(CodexPet, PetDnaAmount);
        if (MasteryToken is not null && MasteryTokenAmount > 0)
            player.MasteryTokens.Add(MasteryToken, MasteryTokenAmount);
    }

    private void AwardItems(World world, bool toPlayerInventory, ShopV2InboxItemType itemType)
    {
        // A plain stack can enter the inbox as id and amount, with no stack created. A preset
        // can't take this way, since its stats must travel with the stack.
        if (Stack is not null && !toPlayerInventory)
        {
            world.Player.ShopInbox.Add(Stack.Id, StackAmount, null, itemType);
            return;
        }
        // A reward without an item yields an empty list, so pets, DNA and tokens pass through here
        // without effect.
        foreach (var stack in Item?.CreateStacks(world, GetAmount()) ?? [])
        {
            if (StackPreset is not null)
                stack.WithStats(StackPreset.Stats, StackPreset.Flucts);
            if (toPlayerInventory)
                AwardToInventory(world, stack, itemType);
            else
                world.Player.ShopInbox.Add(stack, itemType);
        }
    }

    private void AwardToInventory(World world, IInventoryStack stack, ShopV2InboxItemType itemType)
    {
        int amount = stack.GetAmount();
        // The backpack gets a reward built anew from the stack's id, amount and preset stats; the
        // stack itself is used again only for what is left over.
        var result = new InventoryStackReward(
            stack.Id, null, new SingleAmount(amount), StackPreset?.Stats.ToConstants(), StackPreset?.Flucts.ToConstants())
            .Award(world.Player, world);
        // With a stack of 10 and a RestAmount of 4, 6 are taken, the 4 go to the inbox below and
        // the event reports 6. A result that went to the inbox counts as 0 taken, and nothing is
        // added to the inbox a second time.
        int taken = result switch
        {
            LimitedInventoryStackRewardResult limited => amount - limited.RestAmount,
            ShopInboxRewardResult => 0,
            _ => amount,
        };
        if (result is LimitedInventoryStackRewardResult { RestAmount: > 0 and var rest })
            world.Player.ShopInbox.Add(stack.WithAmount(rest), itemType);
        // Listeners hear only of what reached the backpack; when the whole stack is left over, no
        // event is sent.
        if (taken > 0)
            world.WorldEventBus.SendStackTaken(stack.Id, taken);
    }
}
