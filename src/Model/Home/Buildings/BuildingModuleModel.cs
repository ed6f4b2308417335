/*
 * Joins a module tier's description with its saved record. The constructor builds a live
 * collection and an active bonus only where the description has them, each on its own part of the
 * record. Changes of the collection are passed on through Changed.
 */
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>The module in one slot of a clan building.</summary>
[TypeFamily(typeof(BuildingModuleDescription), typeof(BuildingModuleData), typeof(bool), typeof(World))]
[TypeKey<BuildingModuleModel>("default")]
public sealed class BuildingModuleModel
{
    private readonly BuildingModuleData _data;

    public BuildingModuleModel(BuildingModuleDescription description, BuildingModuleData data, bool canBeFinalized, World world)
    {
        Description = description;
        _data = data;
        if (description.Collection is not null)
        {
            Collection = new BuildingCollection(description.Collection, data.Collection, canBeFinalized, world);
            // The only source of Changed in this class: setting WasDowngraded does not raise it.
            Collection.Changed += _ => Changed?.Invoke();
        }

        // The bonus's Type is the key by which the factory picks the model class.
        if (description.ActiveBonus is { } bonus)
            ActiveBonus = ModelFactoryManager.Build<BuildingActiveBonusModel>(bonus.Type, bonus, data.ActiveBonus, world);
    }

    public event Action? Changed;

    public BuildingModuleDescription Description { get; }

    public BuildingCollection? Collection { get; }

    public BuildingActiveBonusModel? ActiveBonus { get; }

    public bool WasDowngraded
    {
        get => _data.WasDowngraded;
        set => _data.WasDowngraded = value;
    }
}
