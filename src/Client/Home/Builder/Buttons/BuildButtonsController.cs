using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

public enum BuildButtonsUiState
{
    /// <summary>The draft of a new building.</summary>
    Build,

    /// <summary>A selected building, or the draft of its next tier in its place.</summary>
    Edit,
    Move,
}

/// <summary>The row of buttons at the draft or the selected building, with its name and what stands in the way.</summary>
public sealed class BuildButtonsController : BattleHudPart
{
    /// <summary>
    /// Units of the canvas by which the row stands lower at a building of one cell, and of two: the ground right before a small one is
    /// where the next click often goes.
    /// </summary>
    private static readonly float[] RoomBefore = [80, 26];

    [Authored] private Rect _root;
    [Authored] private Text _buildingName;
    [Authored] private Image _buildingIcon;
    [Authored] private FollowUi _followUi;

    private List<BuildButtonControllerBase> _buttons = [];
    private Vector2 _usualPlace;

    [Authored] public BuildButtonHintController Hint { get; private set; }

    /// <summary>What the buttons act on; none while they are hidden.</summary>
    [NotAuthored]
    public BuildingController? Item { get; private set; }

    [NotAuthored]
    public BuildButtonsUiState State { get; private set; }

    /// <summary>The shop sells what they act on.</summary>
    [NotAuthored]
    public bool IsForSale { get; private set; }

    public void Show(BuildingController view, BuildButtonsUiState state)
    {
        Hide();
        (Item, State) = (view, state);
        var (description, storage) = (view.BuildingDescriptionView, Battle.Location.Builder.StorageInventories);
        IsForSale = !string.IsNullOrEmpty(ShopV2BuildingItemModel.GetTransactionId(description.Id, null, World))
            && (view.Model is null || !string.IsNullOrEmpty(ShopV2BuildingItemModel.GetTransactionId(view.Model, World)));
        description.GetGridSize(0, out var sizeX, out var sizeZ);
        _root.AnchoredPosition = _usualPlace - RoomBefore.ElementAtOrDefault(Math.Max(sizeX, sizeZ) - 1) * Vector2.UnitY;
        _root.Owner.SetActive(true);
        _buildingName.SetLocalizedText(description.View.Name.ToLocalized(""));
        _buildingIcon.ShowSprite(description.WorkbenchTypeIcon);
        _followUi.Follow(view.Transform, Battle.BuilderController.FindNearCorner(description));
        ListenWhileShown(storage, nameof(storage.InventoriesChanged), UpdateState);
        ListenWhileShown(view.Model, nameof(BuildingModel.BrokenStateChanged), (bool _) => UpdateState());
        UpdateState();
    }

    public void Hide()
    {
        Item = null;
        EndListeningWhileShown();
        HideBuilderZoneButtons();
    }

    /// <summary>Only takes them off the screen.</summary>
    public void HideBuilderZoneButtons()
    {
        Hint.Show(CheckBuilding.Ok);
        _followUi.Stop();
        _root.Owner.SetActive(false);
    }

    public void UpdateState()
    {
        if (Item is null)
            return;
        var check = CheckBuilding.Ok;
        foreach (var button in _buttons)
        {
            if (button.UpdateView(Item) && button.IsDefaultActionInState)
                check = button.CheckIsAppliableForHint(Item);
        }

        Hint.Show(check);
    }

    protected override void OnInit()
    {
        _usualPlace = _root.AnchoredPosition;
        _buttons = Owner.Down<BuildButtonControllerBase>(inactive: true);
        _buttons.ForEach(button => button.Init(Manager, Battle));
        Hint.Init(Manager, Battle);
        _followUi.Init(Manager, BattleUi.Container.MainCamera);
        _followUi.EnableForceVisibility();
        Hide();
    }

    protected override void OnDispose()
    {
        Hide();
        _buttons.ForEach(static button => button.Dispose());
        Hint.Dispose();
        _followUi.Dispose();
    }
}
