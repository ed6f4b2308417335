/*
 * Turns published counts and pets into filled cells. OnSetCellCount must come first, since
 * OnSetModels fills only cells that have joined; Hide sends them all away again.
 */
using Murvel.Client.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;

namespace Murvel.Client.Pets;

/// <summary>Base of the parts that own a list's cells. The cells join the list while it is shown, so windows can share them.</summary>
public abstract class PetCellsView<T> : PetListWidgetComponent where T : Component, IPetCell, IInstantiableUiElement
{
    protected abstract InstantiableUiList<T> Items { get; }

    public override void OnSetCellCount(int count)
    {
        Items.PreparePrefabsCountIfNeeded(count);
        SubscribeNew();
    }

    private void SubscribeNew()
    {
        // Cells join in the order of Items, so skipping those already joined leaves the new ones;
        // Subscribe also adds them to this part's Cells.
        foreach (var cell in Items.Skip(Cells.Count))
            Broadcast(component => component.Subscribe(cell));
    }

    public override void OnSetModels(IReadOnlyList<PetModel> models)
    {
        for (var i = 0; i < Cells.Count; i++)
            Cells[i].SetModel(i < models.Count ? models[i] : null);
    }

    public override void Hide() => UnsubscribeAll();

    private void UnsubscribeAll()
    {
        // A copy, because Unsubscribe removes the cell from Cells during the loop.
        foreach (var cell in Cells.ToArray())
        {
            Broadcast(component => component.Unsubscribe(cell));
            cell.SetModel(null);
        }
    }

    /// <summary>
    /// 7 in 5 columns gives 11 / 5 * 5 = 10; 10 stays 10 and 0 stays 0.
    /// </summary>
    protected static int WholeRows(int count, int columns) => (count + columns - 1) / columns * columns;
}
