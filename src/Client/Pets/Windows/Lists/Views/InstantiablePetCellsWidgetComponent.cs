/*
 * Gives a list cells that it makes itself from a template under a root, and disposes of them with
 * the list.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;

namespace Murvel.Client.Pets;

/// <summary>Cells of a window's own, copied from a pattern.</summary>
public class InstantiablePetCellsWidgetComponent<T>(T cellTemplate, SceneObject cellRoot) : PetCellsView<T>
    where T : Component, IPetCell, IInstantiableUiElement
{
    private InstantiableUiList<T> _cells = null!;

    protected override InstantiableUiList<T> Items => _cells;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        // Needs the manager, so Items is null until Init has run.
        _cells = new(cellTemplate, cellRoot, manager);
    }

    public override void Dispose() => _cells.Dispose();
}
