using Murvel.Client.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>
/// One part of a <see cref="PetListWidget"/>. The parts talk only by these operations, which all of them get in their order.
/// </summary>
public abstract class PetListWidgetComponent
{
    /// <summary>The cells that have joined the list, in their order.</summary>
    protected List<IPetCell> Cells { get; } = [];

    /// <summary>Ends when the list is hidden.</summary>
    protected Subscriptions WhileShown { get; } = new();

    protected GameManager Manager { get; private set; } = null!;

    protected PetsSystem Pets => Manager.RunningPlayer.Pets;

    internal PetListWidget Widget { get; set; } = null!;

    public virtual void Init(GameManager manager) => Manager = manager;

    public virtual void Dispose() => WhileShown.End();

    public virtual void Show() { }

    public virtual void Hide() => WhileShown.End();

    public virtual void Subscribe(IPetCell cell) => Cells.Add(cell);

    public virtual void Unsubscribe(IPetCell cell) => Cells.Remove(cell);

    /// <summary>The cell at each position shows the pet at that position.</summary>
    public virtual void OnSetModels(IReadOnlyList<PetModel> models) { }

    public virtual void OnClick(IPetCell cell) { }

    public virtual void OnDoubleClick(IPetCell cell) { }

    public virtual void OnPointerUp(IPetCell cell, double clickTime) { }

    public virtual void Select(PetModel? petModel) { }

    public virtual void SelectSilent(PetModel? petModel) { }

    public virtual void Sort(string sortType) { }

    /// <summary>Two pets of the list exchange places; null stands for the last one.</summary>
    public virtual void Replace(PetModel from, PetModel? to) { }

    public virtual void OnSetCellCount(int count) { }

    public virtual void SetTutorialHighlight(PetTutorialHighlightContext context) { }

    public virtual void RefreshRecycleHighlights(IReadOnlyCollection<PetModel> petModels) { }

    public virtual void OnBeginDrag(PointerEvent pointer, IPetCell cell) { }

    public virtual void OnEndDrag(PointerEvent pointer, IPetCell cell) { }

    public virtual void OnDrag(PointerEvent pointer, IPetCell cell) { }

    public virtual void OnDrop(PointerEvent pointer, IPetCell cell) { }

    public virtual void OnScrollBeginDrag(PointerEvent pointer) { }

    public virtual void OnScrollDrag(PointerEvent pointer) { }

    public virtual void OnScrollEndDrag(PointerEvent pointer) { }

    protected void Broadcast(Action<PetListWidgetComponent> operation) => Widget.Broadcast(operation);

    /// <summary>What a source of pets tells whenever they have changed.</summary>
    protected void Publish(int cellCount, IReadOnlyList<PetModel> models)
    {
        Broadcast(component => component.OnSetCellCount(cellCount));
        Broadcast(component => component.OnSetModels(models));
    }
}
