/*
 * Holds the selected pet and marks the cells that show it. A click goes to the widget's
 * ForceSelect; Select stores the pet, marks the cells and tells onSelected, while SelectSilent
 * does the same without telling.
 */
using Murvel.Client.Characters;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Keeps and shows which pet is selected.</summary>
public sealed class SelectionPetListWidgetComponent(Action<PetModel?>? onSelected, bool firstSelectByDefault, bool dontSaveSelectionOnHide)
    : PetListWidgetComponent
{
    public PetModel? Selected { get; private set; }

    public bool FirstSelectByDefault => firstSelectByDefault;

    public bool DontSaveSelectionOnHide => dontSaveSelectionOnHide;

    public IPetTutorialHighlightCell? GetPetTutorialHighlightCell(PetModel petModel) =>
        Cells.OfType<IPetTutorialHighlightCell>().FirstOrDefault(cell => cell.Model == petModel);

    public override void Hide()
    {
        if (dontSaveSelectionOnHide)
            SelectSilent(null);
    }

    public override void OnSetModels(IReadOnlyList<PetModel> models)
    {
        // The selection survives new models if its pet is still among them; otherwise it falls to
        // the first pet or to nobody.
        if (!models.Contains(Selected))
            Selected = firstSelectByDefault && models.Count > 0 ? models[0] : null;
        Widget.ForceSelect(Selected);
    }

    public override void OnClick(IPetCell cell)
    {
        if (cell is IPetSelectableCell { Model: { } pet })
            Widget.ForceSelect(pet);
    }

    public override void Select(PetModel? petModel)
    {
        SelectSilent(petModel);
        onSelected?.Invoke(petModel);
    }

    public override void SelectSilent(PetModel? petModel)
    {
        Selected = petModel;
        // Without the null check, selecting nobody would mark the empty cells, whose Model is null
        // too.
        foreach (var cell in Cells)
            (cell as IPetSelectableCell)?.Select(petModel is not null && cell.Model == petModel);
    }
}
