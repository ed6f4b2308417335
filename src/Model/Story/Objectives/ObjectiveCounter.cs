using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Model.Story;

/// <summary>
/// Counts an objective for one owner: it listens to events, and catches up with what the player already has. Where a quest and
/// a task count differently, the kind asks <see cref="IsTask"/>. As it is, it counts nothing.
/// </summary>
public partial class ObjectiveCounter(Objective objective, IObjectiveOwner owner) : IConditionsProvider
{
    public bool IsConditionsDirty { get; private set; }

    public int ConditionsVersion { get; private set; }

    protected Objective Objective { get; } = objective;

    protected IObjectiveOwner Owner { get; } = owner;

    protected World World => Owner.World;

    protected Player Player => World.Player;

    protected PetsModel Pets => Player.Pets.Pets;

    protected bool IsTask => Owner is BattlepassTaskHandler;

    protected int Progress => Owner.Progress;

    protected int Amount => Objective.Amount;

    /// <summary>Whether the player is in a location where the objective counts.</summary>
    protected bool CheckLocation() => Objective.CountsAt(World.GlobalMap.GetCurrentLocationDescription().Id);

    /// <summary>Whether a countdown is shown in place of the progress.</summary>
    public virtual bool IsTimer => false;

    /// <summary>Whole seconds.</summary>
    public virtual int RemainingTime => 0;

    /// <summary>For a kind that waits for a state: whether it holds, though the owner may not have noticed yet.</summary>
    public virtual bool IsMet => false;

    protected virtual IReadOnlyList<QuestSubjectCondition>? Conditions => null;

    public virtual void Subscribe(WorldEventBus bus)
    {
    }

    public virtual void Unsubscribe(WorldEventBus bus)
    {
    }

    /// <summary>
    /// Reads the present state of the world. A quest calls it before every completion check, a task once, at the first update
    /// after it began to listen.
    /// </summary>
    public virtual void CatchUp()
    {
        if (IsMet)
            RaiseTo(Amount);
    }

    /// <summary>Whether the quest can't be done without an item, and so is given up when the player throws it away.</summary>
    public virtual bool IsQuestCanceledWhenItemDeleted(string stackId) => false;

    /// <summary>For a kind that has to clear up after its quest.</summary>
    public virtual void OnParentQuestCanceled()
    {
    }

    /// <inheritdoc cref="OnParentQuestCanceled"/>
    public virtual void OnParentQuestSetRewardsCollected()
    {
    }

    /// <summary>Changes whenever the client should look for the objective's targets again.</summary>
    public virtual int GetTrackingHash() => Progress;

    public IReadOnlyList<QuestSubjectCondition>? GetConditions()
    {
        if (IsConditionsDirty)
        {
            UpdateConditions();
            IsConditionsDirty = false;
        }
        return Conditions;
    }

    protected virtual void UpdateConditions()
    {
    }

    protected void MarkConditionsDirty()
    {
        IsConditionsDirty = true;
        ConditionsVersion++;
    }

    /// <summary>Counts an event.</summary>
    protected void AddProgressAmount(int amount) => SetProgressAmount((int)Math.Min((long)Progress + amount, int.MaxValue));

    /// <summary>Counts an event that tells the whole progress, which may be less than before.</summary>
    protected void SetProgressAmount(int progress)
    {
        Owner.SetProgress(progress);
        Owner.OnCounted();
    }

    /// <summary>Counts an event that completes the objective whatever its amount.</summary>
    protected void SetComplete() => SetProgressAmount(Amount);

    /// <summary>For <see cref="CatchUp"/>: takes a recount, unless the progress is higher.</summary>
    protected void RaiseTo(int count)
    {
        if (count > Progress)
            Owner.SetProgress(count);
    }

    /// <summary>Takes a recount that a task follows downwards too, while a quest keeps the highest.</summary>
    protected void Follow(int count) => Owner.SetProgress(IsTask ? count : Math.Max(count, Progress));

    /// <summary>Catches up after an event that may have changed what the player has.</summary>
    protected void Recount()
    {
        CatchUp();
        Owner.OnCounted();
    }
}
