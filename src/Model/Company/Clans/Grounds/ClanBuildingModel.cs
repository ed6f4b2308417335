using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Company;

/// <summary>A building of the clan base. The server owns it: the mergers write its revision, modules and defenders.</summary>
[TypeKey<BuildingModel>("clan")]
public sealed class ClanBuildingModel : BuildingModel
{
    /// <summary>Of a site that the player has paid for, until the server tells of it.</summary>
    public const int UntoldRevision = -1;

    private const int BoostedGold = 2;

    private readonly OrderedDictionary<string, BuildingModuleModel> _modules = [];
    private readonly OrderedDictionary<string, DefenceSlot> _defenceSlots = [];
    private readonly ClanBuildingData _data;
    private readonly World _world;

    public ClanBuildingModel(ClanBuildingDescription description, string instanceId, ClanBuildingData data, World world)
        : base(description, instanceId, data, world)
    {
        (Description, _data, _world) = (description, data, world);
        foreach (var (slotId, subType) in description.ModuleSlots)
            RestoreModule(slotId, subType);
        foreach (var slotId in data.Modules.Keys.Except(_modules.Keys).ToList())
            data.Modules.Remove(slotId);

        foreach (var (slotId, slotDescriptionId) in description.DefenceSlots)
        {
            data.DefenceSlots.TryAdd(slotId, new DefenceSlotData());
            var slotDescription = world.References.BuildingDefenceSlotDescriptions[slotDescriptionId];
            _defenceSlots.Add(slotId, new DefenceSlot(slotDescription, data.DefenceSlots[slotId], world));
        }

        foreach (var slotId in data.DefenceSlots.Keys.Except(_defenceSlots.Keys).ToList())
            data.DefenceSlots.Remove(slotId);
    }

    /// <summary>With the slot's id.</summary>
    public event Action<ClanBuildingModel, string>? ModuleRemoved;

    /// <summary>With the slot's id, and whether the walkable ground around the building has to be made anew.</summary>
    public event Action<ClanBuildingModel, string, bool>? ModuleAdded;

    public new ClanBuildingDescription Description { get; }

    /// <summary>Its tag is the server's index, and the server sends a building again only when it has changed.</summary>
    protected override bool SavesItsPlace => true;

    public IReadOnlyDictionary<string, BuildingModuleModel> Modules => _modules;

    public IReadOnlyDictionary<string, DefenceSlot> DefenceSlots => _defenceSlots;

    public int Revision
    {
        get => _data.Revision;
        set => _data.Revision = value;
    }

    public bool IsUntold => Revision == UntoldRevision;

    public bool WasDowngraded
    {
        get => _data.WasDowngraded;
        set => _data.WasDowngraded = value;
    }

    public bool IsDragboxStolen
    {
        get => _data.IsDragboxStolen;
        set => _data.IsDragboxStolen = value;
    }

    /// <summary>Of the object that the scene made for the building.</summary>
    public string? DragboxInstanceId
    {
        get => _data.DragboxInstanceId;
        set => _data.DragboxInstanceId = value;
    }

    /// <summary>The module that a slot starts with: the lowest of its line, or the building's tier if the line grows with it.</summary>
    public static BuildingModuleDescription? GetLowestTierModuleForBuilding(References references, string slotSubType, int buildingTier)
    {
        var line = references.BuildingModules.Values.Where(module => module.SubType == slotSubType).ToList();
        var lowest = line.MinBy(module => module.Tier);
        if (lowest is not { UpgradeWithBuilding: true } || lowest.Tier >= buildingTier)
            return lowest;
        return line.Find(module => module.Tier == buildingTier) ?? line.MaxBy(module => module.Tier);
    }

    public BuildingModuleModel CreateAndAddModule(string slotId, BuildingModuleDescription description) =>
        CreateAndAddModule(slotId, description, CreateModuleData(description), updateNavMesh: false);

    public BuildingModuleModel CreateAndAddModule(string slotId, BuildingModuleDescription description, BuildingModuleData data, bool updateNavMesh)
    {
        var canBeFinalized = description.Tier < Description.Tier;
        var module = ModelFactoryManager.Build<BuildingModuleModel>(description.Type, description, data, canBeFinalized, _world);
        _modules[slotId] = module;
        module.Changed += CallChanged;
        _data.Modules[slotId] = data;
        ModuleAdded?.Invoke(this, slotId, updateNavMesh);
        return module;
    }

    public void RemoveModule(string slotId)
    {
        if (!_modules.Remove(slotId, out var module))
            return;

        module.Changed -= CallChanged;
        _data.Modules.Remove(slotId);
        ModuleRemoved?.Invoke(this, slotId);
    }

    public bool CheckModuleUpgrade(BuildingModuleModel module) => NextTierOf(module) is not null;

    /// <summary>The module's collection starts over; its bonus goes on.</summary>
    public void UpgradeModule(BuildingModuleModel module)
    {
        if (SlotOf(module) is not { } slotId || NextTierOf(module) is not { } next)
            return;

        var data = _data.Modules[slotId];
        data.Id = next.Id;
        data.Collection = new CollectionData();
        RemoveModule(slotId);
        CreateAndAddModule(slotId, next, data, updateNavMesh: true);
    }

    public string? SlotOf(BuildingModuleModel? module) => _modules.FirstOrDefault(slot => slot.Value == module).Key;

    public string? SlotOf(DefenceSlot? defenceSlot) => _defenceSlots.FirstOrDefault(slot => slot.Value == defenceSlot).Key;

    public int GetGoldReserve() => (int)(FindBonus<MineStorageBuildingActiveBonusModel>()?.Amount ?? 0);

    public int GetGoldBoost() =>
        FindBonus<BoostGoldIncomeBuildingActiveBonusModel>()?.GetAmountAsTickingFuel(_world.TsNow.Now) > 0 ? BoostedGold : 1;

    public int GetGoldProductionPerDay() => GetGoldBoost() * _world.Player.ClanBuildingPassiveBonuses.MineProduction;

    /// <summary>What the mine will give next: its reserve and a day's yield, as far as they can be carried off.</summary>
    public int CalculateGoldProduction()
    {
        var bonuses = _world.Player.ClanBuildingPassiveBonuses;
        return Math.Min(GetGoldReserve() + GetGoldProductionPerDay(), (int)((bonuses.TrainStationGold + 1) * bonuses.MineConvertion));
    }

    public T? FindBonus<T>()
        where T : BuildingActiveBonusModel =>
        _modules.Values.Select(module => module.ActiveBonus).OfType<T>().FirstOrDefault();

    private static BuildingModuleData CreateModuleData(BuildingModuleDescription description)
    {
        var data = DataFactory.CreateBuildingModuleData(description.Type);
        data.Id = description.Id;
        return data;
    }

    /// <summary>A slot never holds less than the building's own module, nor one of another line.</summary>
    private void RestoreModule(string slotId, string subType)
    {
        if (GetLowestTierModuleForBuilding(_world.References, subType, Description.Tier) is not { } least)
            return;

        var data = _data.Modules.GetValueOrDefault(slotId) ?? CreateModuleData(least);
        if (_world.References.BuildingModules.GetValueOrDefault(data.Id ?? "") is not { } saved)
            return;

        var description = saved.Tier < least.Tier ? least : saved;
        if (description.SubType != subType)
            return;

        data.Id = description.Id;
        CreateAndAddModule(slotId, description, data, updateNavMesh: false);
    }

    public BuildingModuleDescription? NextTierOf(BuildingModuleModel module) => _world.References.BuildingModules.Values
        .FirstOrDefault(next => next.SubType == module.Description.SubType && next.Tier == module.Description.Tier + 1);
}
