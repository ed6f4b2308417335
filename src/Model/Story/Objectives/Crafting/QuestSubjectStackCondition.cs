using Murvel.Model.Items;

namespace Murvel.Model.Story;

/// <summary>The line of one item under a pinned objective, as of the last refresh of its node.</summary>
public sealed class QuestSubjectStackCondition(InventoryStackDescription stack, ResourceNode source)
{
    public InventoryStackDescription Stack { get; } = stack;

    public ResourceNode Source { get; } = source;

    public int CurrentAmount => Source.CurrentAmount;

    public int NeedAmount => Source.NeedAmount;

    public bool Hidden { get; internal set; }

    /// <summary>The line is shown and the item is still missing.</summary>
    public bool IsOpen => !Hidden && CurrentAmount < NeedAmount;

    public bool IsVisible() => !Hidden;
}
