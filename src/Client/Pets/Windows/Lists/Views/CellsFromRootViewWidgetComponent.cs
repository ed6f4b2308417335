using Murvel.Platform.Objects;

namespace Murvel.Client.Pets;

/// <summary>Whole rows of workers' cells for a number of slots.</summary>
public sealed class CellsFromRootViewWidgetComponent(
    SceneObject cellsRoot, PetConsoleWorkerCell cellTemplate, int columnCount, Func<int>? slotCountProvider)
    : InstantiablePetCellsWidgetComponent<PetConsoleWorkerCell>(cellTemplate, cellsRoot)
{
    public override void OnSetCellCount(int count) => base.OnSetCellCount(WholeRows(slotCountProvider?.Invoke() ?? count, columnCount));
}
