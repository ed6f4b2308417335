/*
 * Base for the counters behind achievements. A derived class hooks its events in OnSubscribe and
 * reports progress through Add or RaiseTo, which store the amount and raise OnUpdated. Achievement
 * listens to that event and checks its stages.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Story;

/// <summary>Keeps one saved amount of an achievement up to date.</summary>
[TypeFamily(typeof(AchievementSubjectDescription), typeof(AchievementSubjectData), typeof(World))]
public abstract class AchievementSubjectModel(AchievementSubjectDescription description, AchievementSubjectData data, World world)
{
    public event Action<AchievementSubjectModel, int>? OnUpdated;

    public AchievementSubjectDescription Description { get; } = description;

    public bool IsSubscribed { get; private set; }

    public int CurrentAmount
    {
        get => data.CurrentAmount;
        protected set => data.CurrentAmount = value;
    }

    protected World World { get; } = world;

    protected Player Player => World.Player;

    protected bool CheckLocation() => Description.GlobalMapLocationIds.Allows(World.GlobalMap.GetCurrentLocationDescription().Id);

    public void Subscribe(WorldEventBus bus)
    {
        // Set before CatchUp, because catching up may complete the achievement, and
        // AchievementsSystem then unsubscribes only subjects that have this flag.
        IsSubscribed = true;
        OnSubscribe(bus);
        CatchUp();
    }

    public void Unsubscribe(WorldEventBus bus)
    {
        IsSubscribed = false;
        OnUnsubscribe(bus);
    }

    protected abstract void OnSubscribe(WorldEventBus bus);

    protected abstract void OnUnsubscribe(WorldEventBus bus);

    /// <summary>Picks up what happened while the subject wasn't listening.</summary>
    protected virtual void CatchUp()
    {
    }

    /// <summary>
    /// Summed as long and capped: 2147483647 plus 1 stays there, where an int sum would wrap to a
    /// negative number.
    /// </summary>
    protected void Add(int amount) => RaiseTo((int)Math.Min((long)CurrentAmount + amount, int.MaxValue));

    protected void RaiseTo(int amount)
    {
        // Amounts only grow here, and an equal or lower one raises no event, so a repeated report
        // is harmless.
        if (amount <= CurrentAmount)
            return;
        CurrentAmount = amount;
        CallOnUpdated();
    }

    protected void CallOnUpdated() => OnUpdated?.Invoke(this, CurrentAmount);
}

/// <summary>A subject of a kind that has keys of its own.</summary>
public abstract class AchievementSubjectModel<T>(T description, AchievementSubjectData data, World world)
    : AchievementSubjectModel(description, data, world)
    where T : AchievementSubjectDescription
{
    public new T Description { get; } = description;
}
