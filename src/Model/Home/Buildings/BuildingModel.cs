/*
 * Holds the running state of one placed building on top of its fixed description. The broken flag
 * and the construction times are written to BuildingData, and so is the place unless the
 * location's design supplies it; health, bonuses and reductions live only in this object and have
 * to be set again after each load. The constructor first settles the saved construction, then
 * creates the collection and the work model where the description calls for them, and passes their
 * events on. Later changes come in through the setters, SetBroken and DamageBuilding.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>One building in a location: its tier, health, workers, construction and place.</summary>
[TypeFamily(typeof(BuildingDescription), typeof(string), typeof(BuildingData), typeof(World))]
public abstract partial class BuildingModel : LocationObjectModel
{
    private readonly BuildingData _data;
    private readonly World _world;
    /// <summary>
    /// A fraction: 0.25 turns a repair of 40 seconds into 30, and 1 or more makes it instant.
    /// </summary>
    private float _repairTimeReduction;

    protected BuildingModel(BuildingDescription description, string instanceId, BuildingData data, World world)
        : base(instanceId, data)
    {
        Description = description;
        _data = data;
        _world = world;
        // Only a building that uses no electricity starts out supplied; the others wait until the
        // property is set.
        HasEnoughElectricity = description.ElectricityConsumption == 0;
        Health = MaxHealth = description.Health;
        Position = data.Position.GetVector3();
        Rotation = data.Rotation.GetVector3();
        // A pause belongs to a broken building. A stamp left on an intact one would freeze its
        // construction time, so it is cleared before the remaining time is read below.
        if (!data.IsBroken)
            data.ConstructionPauseTs = 0;
        // The saved flag may outlast the construction time, so a construction that ran out is
        // completed here. Description, _data and _world must already be set, and the time
        // reduction is still 0, so the full time applies.
        if (!IsUnderConstruction())
            StopConstruction();

        if (description.Collection is not null)
        {
            Collection = new BuildingCollection(description.Collection, data.Collection, canBeFinalized: true, world);
            Collection.Changed += _ => CallChanged();
        }

        // Work stays null for a building that offers none, and callers have to allow for that.
        if (OffersWork())
        {
            Work = new WorkModel(world);
            Work.WorkersChanged += (position, added) => WorkersChanged?.Invoke(position, added);
        }
    }

    /// <summary>
    /// Raised through CallChanged. SetBroken raises BrokenStateChanged instead.
    /// </summary>
    public event Action<BuildingModel>? Changed;

    /// <summary>
    /// Passes true when the building breaks and false when it is repaired; raised at each SetBroken
    /// call, even if the state stays the same.
    /// </summary>
    public event Action<bool>? BrokenStateChanged;

    /// <summary>Where the worker stands, and whether it joined or left.</summary>
    public event Action<Vector3, bool>? WorkersChanged;

    public BuildingDescription Description { get; }

    public BuildingCollection? Collection { get; }

    public WorkModel? Work { get; }

    public int DisplayTier => Description.DisplayTier;

    public string BuilderTabId => Description.BuilderTabId;

    public bool HasEnoughElectricity { get; set; }

    public bool IsBroken => _data.IsBroken;

    public int Health { get; set; }

    public int MaxHealth { get; set; }

    public int SpikesDamage { get; set; }

    public bool DynamiteAttached { get; set; }

    public bool NotRepairable => Description.NotRepairable;

    /// <summary>Seconds.</summary>
    public float RepairTime => Description.RepairTime * Math.Max(1 - _repairTimeReduction, 0);

    public string DestructToolTag => Description.DestructToolTag;

    public int DestructToolCost => Description.DestructToolCost;

    public string UseDestructToolRewardId => Description.UseDestructToolRewardId;

    public float SkipTimePriceReduction { get; private set; }

    public bool HasWorkWithWorkers => Work is { HasWorkers: true };

    /// <summary>
    /// Also true for a building that offers no work at all.
    /// </summary>
    public bool NoWorkers => !HasWorkWithWorkers;

    internal BuildingData BuildingData => _data;

    /// <summary>
    /// Adding or removing a worker where no work is offered is an error and throws, whereas the
    /// queries on Work treat it as having no workers.
    /// </summary>
    private WorkModel RequiredWork => Work ?? throw new NotSupportedException("Fatal: building can't be used by workers");

    /// <summary>False while something is inside that would be lost with the building.</summary>
    public virtual bool CheckRemove() => true;

    /// <summary>
    /// Looks only at the next tier's requirement, where an empty id means none. The price is not
    /// checked here.
    /// </summary>
    public bool CanUpgrade() =>
        Description.NextTier is { } next
        && (next.BuildRequirementId.Length == 0
            || _world.References.Requirements[next.BuildRequirementId].Requirement.Check(_world.Player, _world));

    /// <summary>
    /// The clan server's index of the building, which is its tag. One that the server hasn't sent yet goes by its own id.
    /// </summary>
    public string GetServerInstanceId() => HasGenReferenceTag ? GenReferenceTag : InstanceId;

    public void CallChanged() => Changed?.Invoke(this);

    public void ApplyLocationBuildingInitializer(BuildingLocationDescription initializer) =>
        OnApplyLocationBuildingInitializer(initializer);

    /// <summary>A broken building keeps its place, and its construction waits for the repair.</summary>
    public void SetBroken(bool isBroken)
    {
        DynamiteAttached = false;
        _data.IsBroken = isBroken;
        // Listeners run before the pause and the refill, so they see the new IsBroken with the old
        // Health.
        BrokenStateChanged?.Invoke(isBroken);
        // Does nothing without a running construction. A timed one started at 100, broken at 130
        // and repaired at 160 gets its start moved to 130, so 30 seconds still count as done.
        SetConstructionPaused(isBroken);
        if (!isBroken)
            Health = MaxHealth;
    }

    /// <summary>Whether it breaks at no health is for the battle to decide.</summary>
    public void DamageBuilding(int amount)
    {
        Health = Math.Max(Health - amount, 0);
        CallChanged();
    }

    public void SetMaxHealthBonus(int bonus)
    {
        // Counted from the description's health, not from the present maximum, so bonuses don't
        // add up: with 100 health, a bonus of 20 followed by one of 30 gives 130.
        MaxHealth = Description.Health + bonus;
        // An intact building is refilled to the new maximum; a broken one gets it when SetBroken
        // repairs it.
        if (!IsBroken)
            Health = MaxHealth;
    }

    public void SetSpikesDamage(int damage) => SpikesDamage = damage;

    public void SetRepairTimeReduction(float reduction) => _repairTimeReduction = reduction;

    public void SetSkipTimePriceReduction(float reduction) => SkipTimePriceReduction = reduction;

    public void AddWorker(CharacterModel character) => RequiredWork.AddWorker(character);

    public void RemoveWorker(CharacterModel character) => RequiredWork.RemoveWorker(character);

    public double CalculateWorkersTotalWorkSpeed() => Work?.CalculateWorkersTotalWorkSpeed() ?? 0;

    /// <summary>Seconds until a queue is done, at the speed of those who work here now.</summary>
    public int PredictCraftRemainingTime(int craftQueueAmount, float recipeCraftDuration, float craftCompleteTime)
    {
        // The item in progress counts only with craftCompleteTime: 3 items of 10 seconds with 4
        // left on the current one make 2 * 10 + 4 = 24.
        float time = ((craftQueueAmount - 1) * recipeCraftDuration) + craftCompleteTime;
        double speed = CalculateWorkersTotalWorkSpeed();
        // Without workers the speed is 0, and the undivided time is returned instead of dividing
        // by zero. At speed 2, 24 seconds become 12.
        return (int)Math.Round(speed == 0 ? time : time / speed);
    }

    /// <summary>Takes the contents that the location's design gives to a generated building.</summary>
    protected virtual void OnApplyLocationBuildingInitializer(BuildingLocationDescription initializer)
    {
    }

    /// <summary>
    /// Called by the constructor, so it may use only what is set before Work. A workbench qualifies
    /// through the ManualCraft flag of its entry in the references, not through its own
    /// description.
    /// </summary>
    private bool OffersWork() =>
        Description is { Construction.ManualConstruction: true } or MurvelHouseBuildingDescription or FeederBuildingDescription
        || (Description is WorkbenchBuildingDescription workbench && _world.References.Workbenches[workbench.Workbench].ManualCraft);
}
