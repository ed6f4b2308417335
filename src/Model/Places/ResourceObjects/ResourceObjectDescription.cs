/*
 * Reads a kind of gatherable object from its design node, checks that its settings fit together,
 * and converts between hit points and the lost share that the save keeps. The constructor fills
 * the properties first, then runs Validate and CreateCheckStacks, which read them.
 * CacheDependencies is a separate step after construction, as it checks the object that the drop
 * refers to. GetDurability and GetDurabilityInv undo each other for whole amounts from 0 to
 * InitialAmount.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Places;

/// <summary>A kind of thing to gather: what it holds, how it is gathered and with which tool.</summary>
public sealed class ResourceObjectDescription : Description
{
    public ResourceObjectDescription(string id, RawNode node, References references)
        : base(id)
    {
        Version = node.GetVersion();
        InitialAmount = node.GetInt("health");
        Experience = node.GetInt("experience");
        ExperiencePerResource = node.GetInt("experience_per_resource");
        AnalyticsSubPlace = node.GetString("sub_place");
        ToolTag = node.GetString("tool_tag");
        ToolDurabilityPriceMod = node.GetFloat("tool_durability_price_mod", 1);
        Stacks =
            [.. node.GetAmounts<InventoryStackDescription>("stacks").Select(stack => (references.InventoryStacks[stack.Key], stack.Value))];
        Drop = node.GetNode("drop", noFail: true) is { } drop ? new(drop) : null;
        InteractBehaviour = node.GetNode("interact_behaviour", noFail: true) is { } behaviour ? new(behaviour) : null;
        LootInventory = references.Inventories.GetOptional(node, "loot_inventory_id");
        Prefabs = node.GetAddresses("prefabs");
        FxView = references.FxViews.GetOptional(node, "fx_view_id");
        DisolveSound = references.AudioViews.GetOptional(node.TryGetNode("disolve_sound"), "sound_id");
        UseIcon = node.GetAddress("use_icon");
        HitSound = references.AudioViews.GetOptional(node.TryGetNode("hit_sound"), "sound_id");
        ClearNavmeshOnGather = node.GetBool("clear_navmesh_on_gather");
        ExpireTime = node.GetInt("expire_time");
        CursedNexus = node.GetBool("cursed_nexus");

        // GetDurability clamps between 0 and this amount, and Math.Clamp throws if the upper bound
        // is below the lower one.
        node.Require(InitialAmount >= 0, "health", "must not be negative");
        if (InteractBehaviour is not null)
        {
            // Needs Stacks, Drop and LootInventory to be set already. It precedes
            // CreateCheckStacks, which relies on there being at most one way of collecting.
            Validate(InteractBehaviour, node);
            InteractCheckStacks = CreateCheckStacks(InteractBehaviour);
        }
    }

    public Version Version { get; }

    /// <summary>Its hit points.</summary>
    public int InitialAmount { get; }

    public int Experience { get; }
    public int ExperiencePerResource { get; }
    public string AnalyticsSubPlace { get; }

    /// <summary>Empty where bare hands will do.</summary>
    public string ToolTag { get; }

    public float ToolDurabilityPriceMod { get; }
    public List<(InventoryStackDescription Stack, int Count)> Stacks { get; }

    /// <summary>Set when the stacks fall to the ground instead of going to the character.</summary>
    public ResourceObjectDropDescription? Drop { get; }

    /// <summary>
    /// Null when the node has none; Validate is then skipped and InteractCheckStacks stays null.
    /// </summary>
    public ResourceObjectInteractBehaviourDescription? InteractBehaviour { get; }

    /// <summary>What a character must have room for before it gathers.</summary>
    public List<(InventoryStackDescription Stack, int Count)>? InteractCheckStacks { get; }

    public InventoryDescription? LootInventory { get; }
    public List<string> Prefabs { get; }
    public FxView? FxView { get; }
    public AudioView? DisolveSound { get; }
    public string UseIcon { get; }
    public AudioView? HitSound { get; }
    public bool ClearNavmeshOnGather { get; }

    /// <summary>Seconds; 0 for an object that stays.</summary>
    public int ExpireTime { get; }

    /// <summary>Hits on it drive the location's cursed nexus.</summary>
    public bool CursedNexus { get; }

    public void CacheDependencies(References references)
    {
        Drop?.CacheDependencies(references);
        // Read only after the drop has cached its own dependencies. The pattern also matches an
        // object with no behaviour at all, so that is rejected like one with the wrong behaviour;
        // no drop, or a drop without an object, passes.
        if (Drop?.ResourceObject is { InteractBehaviour: not { TakeLootInventory: true } } bag)
        {
            throw new ApplicationException(
                $"References: resource object:'{Id}' can't use resource_object:'{bag.Id}' as drop, 'take_loot_inventory' is required.");
        }
    }

    /// <summary>The amount that is left when a share is lost: at least 1 until all is.</summary>
    public int GetDurability(double durabilityInv)
    {
        double left = 1 - durabilityInv;
        int amount = (int)Math.Round(left * InitialAmount);
        // With 10 hit points, a lost share of 0.96 leaves 0.4, which rounds to 0 and is lifted to
        // 1, so the object isn't taken for used up too early. A share of 0.75 leaves 2.5, which
        // Math.Round takes to the even 2. The clamp handles shares outside 0 to 1, and gives 0 for
        // a kind without hit points.
        return Math.Clamp(amount == 0 && left > double.Epsilon ? 1 : amount, 0, InitialAmount);
    }

    /// <summary>
    /// With 4 of 10 hit points left this gives 0.6. The divisor is at least 1 to avoid dividing by
    /// zero, so a kind without hit points counts as wholly lost at 0.
    /// </summary>
    public double GetDurabilityInv(int durability) => 1 - Math.Clamp((double)durability / Math.Max(1, InitialAmount), 0, 1);

    private void Validate(ResourceObjectInteractBehaviourDescription behaviour, RawNode node)
    {
        if (behaviour.BehavioursCount > 1)
        {
            throw new ApplicationException(
                $"References: resource object:'{Id}' can't acquire several behaviours for single object, possible behaviour branches is "
                + "['collect_all', 'collect_on_hit', 'collect_by_damage', 'collect_all_by_damage', 'take_loot_inventory'].");
        }

        // The room check concerns what goes to the character, so it can't be combined with stacks
        // that go into a dropped object. A drop with an empty object id is let through.
        if (behaviour.CheckInventoryForStacks && Drop is { ResourceObjectId: not "" })
        {
            throw new ApplicationException(
                $"References: resource object:'{Id}' option 'check_inventory_for_stacks' is useless and can't be applied for drop to "
                + $"loot resource object:'{Drop.ResourceObjectId}'");
        }

        // A container is filled from its loot inventory and may have no stacks; the other ways of
        // collecting need at least one. A behaviour with no way of collecting passes without
        // either.
        if (behaviour.TakeLootInventory)
            node.Require(LootInventory is not null, "interact_behaviour", "a container needs a \"loot_inventory_id\"");
        else if (behaviour.BehavioursCount > 0)
            node.Require(Stacks.Count > 0, "interact_behaviour", "there are no \"stacks\" to collect");
    }

    /// <summary>
    /// Null means that there is nothing to check. Collecting everything returns Stacks itself, not
    /// a copy, so a change to one list shows in the other. Collecting in portions asks for one
    /// portion of each stack: a CollectOnHit of 3 gives 3 of each, and CollectByDamage with a
    /// CollectOnHit of 0 gives 1. A behaviour that takes the loot inventory ends in the last arm.
    /// </summary>
    private List<(InventoryStackDescription, int)>? CreateCheckStacks(ResourceObjectInteractBehaviourDescription behaviour) =>
        behaviour switch
        {
            { CheckInventoryForStacks: false } => null,
            { CollectAll: true } or { CollectAllByDamage: true } => Stacks,
            { CollectOnHit: > 0 } or { CollectByDamage: true } =>
                Stacks.ConvertAll(entry => (entry.Stack, Math.Max(1, behaviour.CollectOnHit))),
            _ => null,
        };
}
