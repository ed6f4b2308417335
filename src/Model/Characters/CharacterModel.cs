using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>
/// Anybody who acts or fights in a location: the player, a pet, a creature, a bot, another player. It wraps a saved record and owns
/// the companions that hold everything else. Its other concerns stand in files of their own.
/// </summary>
public sealed partial class CharacterModel : LocationObjectModel, IEntity
{
    private readonly CharacterData _data;
    private readonly World _world;
    private readonly string? _petInstanceId;

    public CharacterModel(AvatarDescription avatar, string instanceId, CharacterData data, World world)
        : this(avatar, instanceId, data, isPlayer: false, petInstanceId: null, world)
    {
    }

    public CharacterModel(AvatarDescription avatar, string instanceId, CharacterData data, bool isPlayer, World world)
        : this(avatar, instanceId, data, isPlayer, petInstanceId: null, world)
    {
    }

    public CharacterModel(AvatarDescription avatar, string instanceId, CharacterData data, string petInstanceId, World world)
        : this(avatar, instanceId, data, isPlayer: false, petInstanceId, world)
    {
    }

    /// <summary>A companion may use those before it: worn items, for one, write into the stats as soon as the equipment is built.</summary>
    private CharacterModel(
        AvatarDescription avatar, string instanceId, CharacterData data, bool isPlayer, string? petInstanceId, World world)
        : base(instanceId, data)
    {
        (AvatarDescription, _data, _world, IsPlayer, _petInstanceId) = (avatar, data, world, isPlayer, petInstanceId);
        data.AvatarId = avatar.Id;
        EventDispatcher = new CharacterEventSpecializationDispatcher(this);
        SpeechModel = new CharacterSpeechModel(world);
        NetworkModel = new CharacterNetworkModel(data.Network);
        Stats = new StatsModel(data.Stats);
        Perks = new CharacterPerks(this, data.PersistentPerks, world);
        MasteryAbilities = new CharacterMasteryAbilities(this, world);
        Taming = new TamingModel(this, world);
        PocketPetBandModel = new CharacterPocketPetBandModel(this, world);
        StatusEffects = new StatusEffectsModel(this, world);
        Digestion = new DigestionModel(data.Digestion, this, world);
        Temperature = new CharacterTemperatureModel(Digestion, this, world);
        Statistics = new CharacterStatistics(world);
        Taunt = new CharacterTaunt(this, world);
        StatsStatusEffects = isPlayer ? new CharacterStatsStatusEffects() : null;
        Inventories = LoadInventories(data.Inventories, avatar.Inventory);
        if (data.IsDead && !isPlayer)
            Inventories.SetTakeOnly(true);
        Equip = LoadInventories(data.Equip, avatar.Equip);
        EquipCells = new CharacterEquipCells(this);
        States = new StatesModel(this, References.States, world);
        Weapon = new CharacterWeaponModel(world);
        Actions = new CharacterActions(new IdleAction(this, world));
        Movement = new MovementModel(this);
        Customization = new CustomizationModel(data.Customization, References.Customization);
        Worker = IsPet ? new MasterMindV2CharacterIntegrationObject(this, world) : null;

        LoadPlacement();
        LoadOverrides();
        SetupMobConfig();
        SetLevel(data.MobLevel);
        Weapon.Setup(Stats.Dexterity, Stats.AttackSpeedModifier);
        InitEquipment();

        // The cap comes last, or a saved amount would be cut to a maximum that lacks its perks.
        Perks.SetStatsModifiers();
        MasteryAbilities.SetStatsModifiers();
        Stats.Health.AmountChanged += OnHealthAmountChanged;
        if (!IsPet)
            Stats.Health.EnableCapAfterAllModifiersApplied();
        Stats.SecondQuickCellEnabled.AmountChanged += EquipCells.UpdateSecondQuickCellEnabled;
        EventDispatcher.Bind();
        data.IsDead |= avatar.Stats.IsInitiallyDead;
        _isKillProcessed = data.IsDead;
    }

    /// <summary>Raised with the seconds of each tick, after the current action has run.</summary>
    public event Action<double>? OnUpdate;

    public AvatarDescription AvatarDescription { get; }
    public References References => _world.References;
    public string AvatarId => AvatarDescription.Id;
    public string Id => AvatarId;
    public bool IsPlayer { get; }
    public bool IsPet => !string.IsNullOrEmpty(_petInstanceId);

    public CharacterEventSpecializationDispatcher EventDispatcher { get; }
    public StatsModel Stats { get; }
    public StatesModel States { get; }
    public StatusEffectsModel StatusEffects { get; }
    public CharacterActions Actions { get; }
    public MovementModel Movement { get; }
    public CharacterWeaponModel Weapon { get; }

    /// <summary>The bag; after death, the loot.</summary>
    public IInventories Inventories { get; }

    public IInventories Equip { get; }
    public CharacterEquipCells EquipCells { get; }
    public CharacterImmortal Immortal { get; } = new();
    public CharacterImmune Immune { get; } = new();
    public CharacterPerks Perks { get; }
    public CharacterMasteryAbilities MasteryAbilities { get; }
    public TamingModel Taming { get; }
    public CharacterTaunt Taunt { get; }
    public DigestionModel Digestion { get; }
    public CharacterTemperatureModel Temperature { get; }
    public DrunkModel Drunk { get; } = new();
    public CharacterSpeechModel SpeechModel { get; }
    public CharacterNetworkModel NetworkModel { get; }
    public CustomizationModel Customization { get; }
    public CharacterPocketPetBandModel PocketPetBandModel { get; }
    public CharacterStatistics Statistics { get; }

    /// <summary>A pet's link to the planner of the base.</summary>
    public MasterMindV2CharacterIntegrationObject? Worker { get; }

    /// <summary>Only the player's character has it.</summary>
    public CharacterStatsStatusEffects? StatsStatusEffects { get; }

    /// <summary>One tick of the scene. Status effects are ticked apart, at a slower rate.</summary>
    public void Update(double deltaTime)
    {
        Actions.Peek().Update(deltaTime);
        OnUpdate?.Invoke(deltaTime);
        Stats.SkillPoint.Update(deltaTime, this);
    }

    public void LeaveLocation()
    {
        Taming.ClearDefenders();
        States.Stealth.Deactivate();
        ClearTauntStatuses();
    }

    public LocationObjectItemData CreateLocationObjectItemData() => new() { DescriptionId = AvatarId, Item = _data };

    public override string ToString() => DbgShortString;

    private Inventories LoadInventories(List<InventoryData> records, InventoryDescription firstPart)
    {
        var inventories = new Inventories(records, this, _world);
        if (inventories.InventoryParts.Count == 0)
            inventories.AddInventory(this, firstPart);
        return inventories;
    }

    private void InitEquipment()
    {
        Weapon.OnInitCharacter(this);
        EquipCells.SetupSecondQuickCell();
        EquipCells.UpdateSecondQuickCellEnabled();
    }
}
