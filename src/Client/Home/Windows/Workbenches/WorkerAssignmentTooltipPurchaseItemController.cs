/*
 * Offers one pet preset for hire at a workbench. Init wires the button and must run before Setup,
 * which reads the manager while it fills in the name, price and card. Buy generates a shop pack
 * from the preset and opens its window. Two subscriptions in _pendingPurchase then follow the
 * purchase: one notes the pet that was added, the other passes it to Employ once the pack is sold.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>A murvel that can be hired. Once it is paid for, it goes to work if it has a bed.</summary>
public sealed class WorkerAssignmentTooltipPurchaseItemController : ControllerBase, IInstantiableUiElement
{
    [Authored] private WorkerCard _card;
    [Authored] private Text _name;
    [Authored] private Text _price;
    [Authored] private Button _buyButton;

    private readonly Subscriptions _pendingPurchase = new();
    private GameManager _manager = null!;
    private WorkbenchBuildingModel _building = null!;
    private PetPresetDescription _petPreset = null!;

    private Player Player => _manager.RunningPlayer;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_buyButton, nameof(Button.Clicked), Buy);
    }

    public void Dispose() => _pendingPurchase.End();

    public void Setup(WorkbenchBuildingModel building, WorkTaskDescription task, PetPresetDescription preset)
    {
        (_building, _petPreset) = (building, preset);
        _name.SetTerm(preset.PetSkin.SkinName);
        var references = _manager.RunningWorld.References;
        var pack = references.ShopV2Packs[references.WorkbenchSystem.WorkerPetPresetPackId];
        // The price is read from the general worker pack in the references, not from the pack that
        // Buy generates. It is null if the payment isn't in donuts.
        _price.ShowText((pack.Payment as ShopV2DonutPaymentDescription)?.DonutPrice?.Price.ToStringLookup());
        _card.Show(preset, task, ResolveWorkTaskLevel(task));
    }

    /// <summary>
    /// Reads _petPreset, so Setup has to assign it first. Null means that the pet has no such task.
    /// </summary>
    private WorkTaskLevelDescription? ResolveWorkTaskLevel(WorkTaskDescription task)
    {
        if (_petPreset.ProtoPet.ProtoWorkTasks.Find(work => work.WorkTask == task) is not { } proto)
            return null;
        var rank = _petPreset.GetWorkerPetPreset(Player.BattlepassLevel)?.RankOverride ?? _petPreset.Rank;
        // A work speed perk of the skin's avatar goes before one of the preset itself; with
        // neither, the perk counts as 0.
        var perk = _petPreset.PetSkin.AvatarDescription.Perks.GetValueOrDefault(PerkType.WorkSpeed)
            ?? _petPreset.Perks.Find(static own => own.Type == PerkType.WorkSpeed);
        return Player.Pets.Pets.GetWorkTaskUpgrade(proto, rank, (int)(perk?.Value ?? 0));
    }

    private void Buy()
    {
        // Drops what an earlier click still waits for, so that one sale can't employ twice.
        _pendingPurchase.End();
        if (Player.ShopV2Model.CreateGeneratedByWorkerPetPack(_petPreset, Player.BattlepassLevel) is not { } pack)
            return;
        // Kept in a local because Setup may give the row another building before the sale is
        // reported.
        var building = _building;
        PetModel? purchased = null;
        _pendingPurchase.Add(Player.Pets.Pets, nameof(PetsModel.PetAddedFromShop), (PetModel pet) => { purchased ??= pet; });
        _pendingPurchase.Add(pack, nameof(pack.OnSold), (ShopV2PackModel _) => Employ(purchased, building));
        _manager.ShowPack(pack, "worker_assignment", building.Description.Id);
        _manager.SoundManager.PlayClickSound();
    }

    private void Employ(PetModel? pet, WorkbenchBuildingModel building)
    {
        _pendingPurchase.End();
        var workers = Player.Pets.PetWorkers;
        // A free slot for the pet's element is required just for a building on the home location.
        if (pet is not null
            && (!workers.IsBuildingOnHomeLocation(building) || workers.HasFreeHomeSlotForElement(pet.AvatarDescription.Element)))
            WorkerAssignmentTooltipItemController.AttachToWorkbench(_manager, pet, building);
    }
}
