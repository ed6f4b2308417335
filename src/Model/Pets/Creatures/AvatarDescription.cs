/*
 * Gathers the design data of one creature type into an object that spawned characters can share:
 * stats, behaviours, weapons, attacks, rewards, inventories, movement, immunities, ranks and
 * perks. The constructor does nearly all the work, reading the node and resolving ids through the
 * references, with helpers for rewards, weapon chances and movement. Optional links become null,
 * while those with a named fallback are looked up under it. The pet skin is the exception: it is
 * attached afterwards, once, through CachePetSkin.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Pets;

/// <summary>A creature type: the player, a murvel, a machine, a trader. Every character has one.</summary>
public sealed class AvatarDescription : Description
{
    /// <summary>
    /// The weapon slots in the order in which ReadWeaponChances tries them. A further slot in the
    /// data is ignored until its key is added here.
    /// </summary>
    private static readonly string[] _weaponKeys = ["weapon_1", "weapon_2", "weapon_3"];

    public AvatarDescription(string id, RawNode node, References references)
        : base(id)
    {
        Version = node.GetVersion();
        Stats = new AvatarStatsDescription(node);
        Behaviour = references.Behaviours.GetOptional(node, "behaviour_id");
        PetBattleBehaviour = references.Behaviours.GetOptional(node, "pet_battle_behaviour_id");
        PetWorkerBehaviour = references.Behaviours.GetOptional(node, "pet_worker_behaviour_id");
        // Unlike the behaviours above, the relation is not optional: a type that names none gets
        // the one called "undefined", so that entry has to exist in the relations.
        BehaviourRelation = references.BehaviourRelations.Relations[node.GetString("behaviour_relation_id", "undefined")];
        // Only the id is kept, so whoever needs the look of the creature has to resolve the view
        // itself.
        AvatarViewId = node.GetId<AvatarViewDescription>("avatar_view_id");

        var loot = references.StackCollections.GetOptional(node, "stack_collection_id");
        // Wrapped as a reward so that it can be handled through IReward like the kill, death and
        // creation rewards.
        LootReward = loot is null ? null : new StackCollectionReward(loot);
        KillReward = ReadReward(node, "kill_reward", references);
        DeathReward = ReadReward(node, "death_reward", references);
        CreationReward = ReadReward(node, "creation_reward", references);

        // A type without a tool of its own uses "fist", so removing that tool from the data
        // affects each type that relies on the fallback.
        DefaultTool = references.Tools[node.TryGetNode("default_tool").GetString("tool_id", "fist")];
        // Taken from the first slot alone, even if other slots are filled; the choice between
        // several is described by DefaultWeapons.
        DefaultWeapon = references.Weapons[node.TryGetNode("weapon_1").GetString("weapon_id")];
        DefaultWeapons = ReadWeaponChances(node, references);
        FastAttacks = new AttacksDescription(references.Attacks.GetAll(node, "fast_attacks"));
        ChargeAttacks = new AttacksDescription(references.Attacks.GetAll(node, "charge_attacks"));
        // Built from the two attack sets, so it must come after them. Fast attacks precede the
        // charged ones, and Concat removes no duplicates: an attack found in both sets is listed
        // twice.
        ViewableAttacks = [.. FastAttacks.Attacks.Concat(ChargeAttacks.Attacks).Where(attack => attack.View is not null)];

        Inventory = references.Inventories[node.GetString("inventory", "character")];
        Equip = references.Inventories[node.GetString("equip", "character_equip")];
        LootInventory = references.Inventories.GetOptional(node, "loot_inventory");

        ReadMovement(node.TryGetNode("movement"));
        FuryPerKill = node.GetInt("fury_per_kill");
        IsGhost = node.GetBool("is_ghost");
        TauntImmune = node.TryGetNode("taunt").GetBool("taunt_immune");
        KnockdownImmune = node.GetBool("knockdown_immune");
        StunImmune = node.GetBool("stun_immune");
        ProjectileImmune = node.GetBool("projectile_immune");
        Element = references.Elements.GetOptional(node, "element");
        CatchResistance = node.GetInt("catch_resistance");
        // The id is passed on only for the error message. The drop's constructor throws when it
        // has both a stack collection and a resource object whose interaction doesn't take the
        // loot inventory, which stops this type from being built.
        Drop = node.GetNode("drop", noFail: true) is { } drop ? new AvatarDropDescription(id, drop, references) : null;
        UndertakerCanBeBurried = node.TryGetNode("undertaker").GetBool("can_be_burried");
        Ranks = references.AvatarRanks.GetOptional(node, "avatar_rank_id");
        FightClass = references.AvatarFightClasses.GetOptional(node, "avatar_fight_class_id");
        // Keyed by type, so a creature can have one perk of each type; a second of the same type
        // makes ToDictionary throw.
        Perks = references.Perks.GetAll(node, "perks").ToDictionary(perk => perk.Type);
        // Derived from Perks and therefore assigned after it.
        DisplayPerks = [.. Perks.Values.Where(perk => perk.NeedShow)];
        PersistentPerkSet = references.PerkSets.GetOptional(node, "persistent_perk_set_id");
    }

    public Version Version { get; }
    public AvatarStatsDescription Stats { get; }
    public BehaviourDescription? Behaviour { get; }
    public BehaviourDescription? PetBattleBehaviour { get; }
    public BehaviourDescription? PetWorkerBehaviour { get; }
    public BehaviourRelationsDescription.Relation BehaviourRelation { get; }
    public string AvatarViewId { get; }

    /// <summary>Its own loot, which it is given when it is created.</summary>
    public IReward? LootReward { get; }

    /// <summary>Goes to the player when the player or a defender kills it.</summary>
    public IReward? KillReward { get; }

    /// <summary>
    /// Null when the data has no such reward, as with the other rewards, so check before granting
    /// it.
    /// </summary>
    public IReward? DeathReward { get; }
    public IReward? CreationReward { get; }

    /// <summary>For resource objects that ask for no particular tool.</summary>
    public ToolDescription DefaultTool { get; }

    public WeaponDescription DefaultWeapon { get; }

    /// <summary>The probability of each weapon; empty unless there is a choice.</summary>
    public OrderedDictionary<WeaponDescription, float> DefaultWeapons { get; }

    public AttacksDescription FastAttacks { get; }
    public AttacksDescription ChargeAttacks { get; }
    public List<AttackDescription> ViewableAttacks { get; }
    public InventoryDescription Inventory { get; }
    public InventoryDescription Equip { get; }
    public InventoryDescription? LootInventory { get; }

    public float Radius { get; private set; }
    public float Height { get; private set; }
    public bool Immobile { get; private set; }
    public bool IdleAvoidance { get; private set; }
    public bool MoveAvoidance { get; private set; }
    public int IdlePriority { get; private set; }
    public int MovePriority { get; private set; }
    public int IdlePriorityGhostDefender { get; private set; }
    public int MovePriorityGhostDefender { get; private set; }

    /// <summary>Seconds that it takes to reach its speed.</summary>
    public float SmoothStartMovementTime { get; private set; }

    public float Mass { get; private set; }

    public int FuryPerKill { get; }
    public bool IsGhost { get; }
    public bool TauntImmune { get; }
    public bool KnockdownImmune { get; }
    public bool StunImmune { get; }
    public bool ProjectileImmune { get; }
    public ElementDescription? Element { get; }
    public int CatchResistance { get; }
    public AvatarDropDescription? Drop { get; }
    public bool UndertakerCanBeBurried { get; }
    /// <summary>
    /// Null for a type without ranks, in which case GetExpGainAmount gives the base experience
    /// alone. With a base of 40 and 15 for rank 3, defeating a rank 3 creature gives 55. For a rank
    /// outside the range it gives 40: the range is checked first, because GetRank would log an
    /// error and return the nearest rank, whose experience would then be added.
    /// </summary>
    public AvatarRanksDescription? Ranks { get; }
    public AvatarFightClassDescription? FightClass { get; }
    public Dictionary<PerkType, PerkDescription> Perks { get; }
    public List<PerkDescription> DisplayPerks { get; }

    /// <summary>What a pet of this type may roll its lasting perk from.</summary>
    public PerkSetDescription? PersistentPerkSet { get; }

    /// <summary>Set for the types that can be pets.</summary>
    public PetSkinDescription? PetSkin { get; private set; }

    /// <summary>The experience for defeating one of this rank.</summary>
    public int GetExpGainAmount(int rank) => Stats.Experience + (Ranks?.IsInRange(rank) == true ? Ranks.GetRank(rank).Experience : 0);

    /// <summary>
    /// Called after construction to link the skin back to its creature type. A type can have one
    /// skin, so a second call throws instead of replacing the first, even if it passes the same
    /// skin again.
    /// </summary>
    public void CachePetSkin(PetSkinDescription petSkin)
    {
        if (PetSkin is not null)
            throw new ApplicationException($"Avatar:{Id} PetSkin:{PetSkin.Id} already cached, trying to add petSkin:{petSkin.Id}");
        PetSkin = petSkin;
    }

    private static ExternalReward? ReadReward(RawNode node, string key, References references) =>
        node.GetNode(key, noFail: true) is { } reward ? new ExternalReward(reward, references) : null;

    /// <summary>
    /// Gives entries only when at least two slots are filled. With weapon_1 at 0.7 and weapon_2 at
    /// 0.3 the result has two entries in slot order; with weapon_1 alone it is empty, and
    /// DefaultWeapon is the one to use. Probabilities are stored as read, without being scaled to a
    /// sum of 1, and if two slots name the same weapon, the later probability replaces the earlier.
    /// </summary>
    private static OrderedDictionary<WeaponDescription, float> ReadWeaponChances(RawNode node, References references)
    {
        var chances = new OrderedDictionary<WeaponDescription, float>();
        // Slots needn't be adjacent: weapon_1 and weapon_3 without weapon_2 count as two.
        var weapons = _weaponKeys.Where(node.ContainsKey).Select(key => node.GetNode(key)).ToList();
        if (weapons.Count > 1)
        {
            foreach (var weapon in weapons)
                chances[references.Weapons[weapon.GetString("weapon_id")]] = weapon.GetFloat("probability");
        }

        return chances;
    }

    /// <summary>
    /// Runs only from the constructor. The movement properties have private setters because
    /// get-only ones can't be assigned in a method; treat them as fixed once the object is built.
    /// </summary>
    private void ReadMovement(RawNode movement)
    {
        Radius = movement.GetFloat("radius");
        Height = movement.GetFloat("height");
        Immobile = movement.GetBool("immobile");
        IdleAvoidance = movement.GetBool("idleAvoidance");
        MoveAvoidance = movement.GetBool("moveAvoidance");
        IdlePriority = movement.GetInt("idlePriority");
        // This priority and the two for ghost defenders name their own fallbacks, 50, 70 and 75,
        // so a type that omits them still gets distinct values.
        MovePriority = movement.GetInt("movePriority", 50);
        IdlePriorityGhostDefender = movement.GetInt("idlePriorityGhostDefender", 70);
        MovePriorityGhostDefender = movement.GetInt("movePriorityGhostDefender", 75);
        SmoothStartMovementTime = movement.GetFloat("smooth_start_time");
        Mass = movement.GetFloat("mass");
    }
}
