/*
 * Owns the list of pocket cells, built from the prefab under the cells' root, and offers it to
 * callers, while Show and Hide only switch the whole object on and off.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Pets;

/// <summary>The slots of the pocket, beside the windows that ask for them.</summary>
public sealed class PocketPetPanelController : HudPart
{
    [Authored] private SceneObject _pocketPetCellsRoot;
    [Authored] private PocketPetInventoryView _pocketPetCellPrefab;

    /// <summary>
    /// Null until OnInit has run, in spite of its type.
    /// </summary>
    [NotAuthored]
    public InstantiableUiList<PocketPetInventoryView> PocketPetCells { get; private set; } = null!;

    public void Show() => Owner.SetActive(true);

    public void Hide() => Owner.SetActive(false);

    protected override void OnInit() => PocketPetCells = new(_pocketPetCellPrefab, _pocketPetCellsRoot, Manager);

    protected override void OnDispose() => PocketPetCells.Dispose();
}
