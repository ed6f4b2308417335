using Murvel.Client.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <content>The parts that a window can add. Each call returns the widget, so that calls chain.</content>
public sealed partial class PetListWidget
{
    /// <summary>The host's vault, with a cell for every place in it.</summary>
    public PetListWidget UsePetInventoryCellsView(DialogPanelController dialog) => Add(new PetInventoryCellsVaultPanel(dialog));

    /// <summary>The host's vault, with only the rows that hold pets.</summary>
    public PetListWidget UseFusionChamberVaultView(DialogPanelController dialog, string titleTerm) =>
        Add(new FusionChamberVaultPanelPetListWidgetComponent(dialog, titleTerm));

    public PetListWidget UsePocketPetCellsView(DialogPanelController dialog) => Add(new PocketPetCellsVaultPanel(dialog));

    public PetListWidget UseInstantiablePetCellsView<T>(T cellTemplate, SceneObject cellRoot)
        where T : Component, IPetCell, IInstantiableUiElement => Add(new InstantiablePetCellsWidgetComponent<T>(cellTemplate, cellRoot));

    /// <summary>Whole rows of cells for a number of slots, however many of them are taken.</summary>
    public PetListWidget UseCellsFromRootView(
        SceneObject cellsRoot, PetConsoleWorkerCell cellTemplate, int columnCount, Func<int>? slotCountProvider = null) =>
        Add(new CellsFromRootViewWidgetComponent(cellsRoot, cellTemplate, columnCount, slotCountProvider));

    public PetListWidget AddCellLockState(Func<int, bool> isLockedAtIndex) => Add(new CellLockStatePetListWidgetComponent(isLockedAtIndex));

    public PetListWidget UseAllPetsModel(Action? onChanged = null) => Add(new AllPetsWidgetComponent(onChanged));

    public PetListWidget UseCustomPetsModel(ObservablePetModels petModels, Action<List<PetModel>>? onChanged = null) =>
        Add(new CustomPetModelsWidgetComponent(petModels, onChanged));

    public PetListWidget UsePocketPetsModel(Action? onChanged = null, bool hideEmptySlots = false) =>
        Add(new PocketPetsWidgetComponent(onChanged, hideEmptySlots));

    /// <summary>Only the first call counts.</summary>
    public PetListWidget AddClickHandler(Action<PetModel>? onClicked) =>
        Has<ClickPetListWidgetComponent>() ? this : Append(new ClickPetListWidgetComponent(onClicked));

    /// <summary>Only the first call counts.</summary>
    public PetListWidget AddSelection(
        Action<PetModel?>? onSelected, bool firstSelectByDefault = false, bool dontSaveSelectionOnHide = false) =>
        Selection is not null ? this : AddClickHandler(null)
            .Append(Selection = new(onSelected, firstSelectByDefault, dontSaveSelectionOnHide));

    public PetListWidget AddSyncSelectionTo(PetListWidget other) =>
        AddSelection(null, other.Selection is { FirstSelectByDefault: true }, other.Selection is { DontSaveSelectionOnHide: true })
            .Append(new SyncSelectionPetListWidgetComponent(other));

    /// <summary>The other list may be initialised already.</summary>
    public PetListWidget AddTwoWaySyncSelectionTo(PetListWidget other)
    {
        RequireOpen();
        other.AddSyncSelectionTo(AddSyncSelectionTo(other));
        return this;
    }

    public PetListWidget AddMultiSelection(
        Action<List<PetModel>>? onChanged, bool firstSelectByDefault = false, bool dontSaveSelectionOnHide = false) =>
        AddSelection(null, firstSelectByDefault, dontSaveSelectionOnHide).Append(new MultiSelectionPetListWidgetComponent(onChanged));

    /// <summary>The first strategy that has something to say gives the tooltip; without any it is the pet's card.</summary>
    public PetListWidget AddPetTooltip(params IPetTooltipStrategy[] strategies) =>
        Add(new PetTooltipPetListWidgetComponent(strategies.Length > 0 ? strategies : [new DefaultPetTooltip()]));

    public PetListWidget AddDoubleClick(Action<PetModel> onDoubleClick) =>
        AddClickHandler(null).Add(new DoubleClickPetListWidgetComponent(onDoubleClick));

    public PetListWidget AddDoubleClick(Action onDoubleClick) => AddDoubleClick(_ => onDoubleClick());

    public PetListWidget AddNewBadge() => Add(new NewBadgePetListWidgetComponent());

    public PetListWidget AddSounds() => Add(new SoundPetListWidgetComponent());

    public PetListWidget AddTutorialHighlight() => Add(new TutorialHighlightWidgetComponent());

    public PetListWidget AddRankUpNotify() => Add(new RankUpPetListWidgetComponent());

    public PetListWidget AddLevelUpNotify() => Add(new LevelUpPetListWidgetComponent());

    public PetListWidget AddRecyclableHighlight() => Add(new RecyclableHighlightPetListWidgetComponent());

    /// <param name="onDrop">For pets that come from another list.</param>
    /// <param name="highlightWhenDrag">The slots that would take the pet light up for the whole drag.</param>
    /// <param name="onRefuse">Tells why the list takes nobody here.</param>
    public PetListWidget AddDragDrop(
        DropPetEvent? onDrop, bool highlightWhenDrag, DragDropAllowed allowed, Action<PetModel>? onRefuse = null) =>
        Add(new DragDropPetListComponent(onDrop, highlightWhenDrag, allowed, onRefuse));

    public PetListWidget AddScroll(DialogPanelController dialog) =>
        Add(new PetVaultScrollPetListComponent(dialog));

    public PetListWidget AddScroll(ScrollView scrollRect) => Add(new ScrollRectPetListComponent(() => scrollRect));
}
