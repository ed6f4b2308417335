/*
 * Lists the pets that can do a workbench's work, and offers for hire when none of them can be
 * assigned. Build stores the model, listens for changed workers and bought pets, and each event
 * runs Rebuild, which fills the panels anew. ShowWorkers passes the same pets and offers on to
 * WarnOfFullHouses for the notice about beds. OnInit must have made both lists first; Hide ends
 * the listening and forgets the model.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The murvels that can work at a workbench, the fastest first, and of equals those who leave nothing for it; if none is free, those that can be hired.</summary>
public sealed class WorkerAssignmentTooltipController : TooltipView<WorkerAssignmentTooltipModel>
{
    [Authored] private ScrollSizeFitter _scrollSizeFitter;
    [Authored] private SceneObject _mainInfoPanel;
    [Authored] private Text _mainInfoTitle;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private WorkerAssignmentTooltipItemController _itemTemplate;
    [Authored] private SceneObject _additionalInfoPanel;
    [Authored] private SceneObject _purchaseItemsRoot;
    [Authored] private WorkerAssignmentTooltipPurchaseItemController _purchaseItemTemplate;
    [Authored] private SceneObject _houseFullPanel;
    [Authored] private Text _houseFullTitle;

    private InstantiableUiList<WorkerAssignmentTooltipItemController> _items = null!;
    private InstantiableUiList<WorkerAssignmentTooltipPurchaseItemController> _purchaseItems = null!;
    private WorkerAssignmentTooltipModel? _currentModel;

    public override bool Interactable => true;

    private PetWorkersModel Workers => World.Player.Pets.PetWorkers;

    public override void Hide()
    {
        EndListeningWhileShown();
        _currentModel = null;
        base.Hide();
    }

    public override void Dispose()
    {
        _purchaseItems.Dispose();
        base.Dispose();
    }

    protected override void OnInit()
    {
        _items = new(_itemTemplate, _itemsRoot, Manager);
        _purchaseItems = new(_purchaseItemTemplate, _purchaseItemsRoot, Manager);
    }

    protected override void Build(WorkerAssignmentTooltipModel model)
    {
        _currentModel = model;
        ListenWhileShown(Workers, nameof(Workers.WorkerChanged), (PetModel _) => Rebuild());
        ListenWhileShown(World.Player.Pets.Pets, nameof(PetsModel.PetAddedFromShop), (PetModel _) => Rebuild());
        Rebuild();
    }

    protected override void AdjustPosition(Vector3 position, Area targetRect, bool fixedHorizontal)
    {
        // The rows decide the height, so the scroll area is fitted and the layout rebuilt before
        // the base places the tooltip; otherwise it could work with an outdated size.
        _scrollSizeFitter.Refresh();
        Stage.Ui.RebuildNow(Rect);

        base.AdjustPosition(position, targetRect, fixedHorizontal);
    }

    private void Rebuild()
    {
        if (_currentModel is not { Building: { } building })
            return;
        if (building.Workbench.Description.WorkTask is { } task)
            ShowWorkers(building, task);
        else
            ShowNobody();
    }

    /// <summary>The workbench needs no worker.</summary>
    private void ShowNobody()
    {
        // A count of 0 clears the rows that an earlier workbench may have left.
        _items.PreparePrefabsCountIfNeeded(0);
        _purchaseItems.PreparePrefabsCountIfNeeded(0);
        _mainInfoPanel.SetActive(true);
        _mainInfoTitle.Term = "ui_workbench_worker_list_title";
        _additionalInfoPanel.SetActive(false);
        _houseFullPanel.SetActive(false);
    }

    private void ShowWorkers(WorkbenchBuildingModel building, WorkTaskDescription task)
    {
        // False sorts before true, so among equal speeds those in the pocket or bound to another
        // workbench come last. With speeds 2 (in pocket), 1.5 (bound elsewhere) and 1.5 (free),
        // the order is 2, free 1.5, bound 1.5.
        var pets = World.Player.Pets.Pets.AllPetsList.Where(pet => !pet.IsWounded && pet.WorkTasks.ContainsKey(task))
            .OrderByDescending(pet => WorkerCard.GetWorkSpeedModifier(pet, task))
            .ThenBy(pet => pet.InPocket || (pet.IsBoundWithWorkbench && pet.WorkbenchInstanceId != building.InstanceId)).ToList();
        // Pets bound elsewhere are listed but don't count here. If all are bound elsewhere, their
        // rows and the offers show together.
        var isAnyAssignable = pets.Exists(pet => !pet.IsBoundWithWorkbench || pet.WorkbenchInstanceId == building.InstanceId);
        var offers = isAnyAssignable ? [] : FindOffers(task);

        // Hidden only when there are offers and no pets. With neither, it stays to say that there
        // is nobody.
        _mainInfoPanel.SetActive(pets.Count > 0 || offers.Count == 0);
        _mainInfoTitle.Term = pets.Count > 0 ? "ui_workbench_worker_list_title" : "ui_workbench_worker_list_nobody";
        _additionalInfoPanel.SetActive(offers.Count > 0);
        _items.Fill(pets, (row, pet) => row.Setup(building, task, pet));
        _purchaseItems.Fill(offers, (row, preset) => row.Setup(building, task, preset));
        WarnOfFullHouses(building, pets, offers);
    }

    private List<PetPresetDescription> FindOffers(WorkTaskDescription task) =>
    [
        .. World.References.PetsPresets.Values.Where(preset =>
            preset.GetWorkerPetPreset(World.Player.BattlepassLevel) is not null
                && preset.ProtoPet.ProtoWorkTasks.Exists(work => work.WorkTask == task)),
    ];

    private void WarnOfFullHouses(WorkbenchBuildingModel building, List<PetModel> pets, List<PetPresetDescription> offers)
    {
        // The elements that would need a bed: those of unbound pets not yet housed in their own
        // element, and of the offers. A pet without a house counts too, since null differs from
        // its element.
        var homeless = pets
            .Where(pet => !pet.IsBoundWithWorkbench && Workers.GetWorkerHouseDescription(pet)?.Element != pet.AvatarDescription.Element)
            .Select(static pet => pet.AvatarDescription.Element)
            .Concat(offers.Select(static offer => offer.PetSkin.AvatarDescription.Element));
        // Beds matter only for a workbench at the home location; elsewhere the list is empty and
        // the notice stays off. CanAttach in the rows keeps the same rule.
        var full = Workers.IsBuildingOnHomeLocation(building)
            ? homeless.Where(element => !Workers.HasFreeHomeSlotForElement(element)).ToList()
            : [];
        _houseFullPanel.SetActive(full.Count > 0);
        if (full.Count == 0)
            return;
        // The workbench's own description stands in when no house is found, so the notice has a
        // name to show.
        BuildingDescription house = FindFullHouse(pets, offers) ?? building.Description;
        // Null when the house has no recipe; the notice then gives the name alone, without the
        // full stop and status.
        var whyNot = World.References.Recipes.GetValueOrDefault(house.Id)?.LocalizeStatus(forCell: false, World);
        var name = house.GetName();
        _houseFullTitle.SetLocalizedText(
            "mur_building_management_capacity_full_header".ToLocalized(string.IsNullOrEmpty(whyNot) ? name : $"{name}. {whyNot}"));
    }

    /// <summary>
    /// Goes through the pets' elements, then the offers', and returns the first house whose element
    /// has no free slot. An element without a house description is passed over.
    /// </summary>
    private BuildingDescription? FindFullHouse(List<PetModel> pets, List<PetPresetDescription> offers)
    {
        var houses = World.References.Buildings.Values.OfType<MurvelHouseBuildingDescription>().ToList();
        return pets.Select(static pet => pet.AvatarDescription.Element)
            .Concat(offers.Select(static offer => offer.PetSkin.AvatarDescription.Element))
            .Where(element => !Workers.HasFreeHomeSlotForElement(element))
            .Select(element => houses.Find(house => house.Element == element)).FirstOrDefault(static house => house is not null);
    }
}
