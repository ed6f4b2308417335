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
    /// <summary>The draft of a new building, or of the next tier of one in its place.</summary>
    Build,

    /// <summary>A selected building.</summary>
    Edit,
    Move,
}

/// <summary>The row of buttons at the draft or the selected building, with its name and what stands in the way.</summary>
public sealed class BuildButtonsController : BattleHudPart
{
    [Authored] private SceneObject _root;
    [Authored] private Text _buildingName;
    [Authored] private Image _buildingIcon;
    [Authored] private FollowUi _followUi;

    /// <summary>From the lower corner at which a line of text ends: in the menu, where it covers no ground.</summary>
    [Authored] private Vector2 _draftButtonsPlace;

    private List<BuildButtonControllerBase> _buttons = [];

    [Authored] public BuildButtonHintController Hint { get; private set; }

    /// <summary>What the buttons act on; none while they are hidden.</summary>
    [NotAuthored]
    public BuildingController? Item { get; private set; }

    [NotAuthored]
    public BuildButtonsUiState State { get; private set; }

    /// <summary>They act on a new building that the shop sells.</summary>
    [NotAuthored]
    public bool IsForSale { get; private set; }

    public void Show(BuildingController view, BuildButtonsUiState state)
    {
        Hide();
        (Item, State) = (view, state);
        Hint.Forget();
        var (description, storage) = (view.BuildingDescriptionView, Battle.Location.Builder.StorageInventories);
        var isInPlace = state == BuildButtonsUiState.Build && view.Model is not null;
        IsForSale = state == BuildButtonsUiState.Build && !isInPlace
            && !string.IsNullOrEmpty(ShopV2BuildingItemModel.GetTransactionId(description.Id, null, World));
        _root.SetActive(true);
        var name = description.View.Name.ToLocalized("");
        _buildingName.SetLocalizedText(isInPlace ? "builder_own_place".ToLocalized(name) : name);
        _buildingIcon.ShowSprite(description.WorkbenchTypeIcon);

        if (state == BuildButtonsUiState.Edit && !Battle.BuilderController.UsesMouse)
        {
            _followUi.Follow(view.Transform, Battle.BuilderController.FindNearCorner(description));
        }
        else
        {
            // A draft hangs at the pointer, which could never reach buttons that go with it. What is clicked needs no room beside it either.
            var corner = ((Rect)Transform).ParentRect!.Size / 2;
            var place = new Vector2(corner.X - _draftButtonsPlace.X, _draftButtonsPlace.Y - corner.Y);
            ((Rect)_followUi.Transform).AnchoredPosition = Stage.Ui.RightToLeft ? place with { X = -place.X } : place;
        }

        ListenWhileShown(storage, nameof(storage.InventoriesChanged), () =>
        {
            Hint.Forget();
            UpdateState();
        });
        ListenWhileShown(view.Model, nameof(BuildingModel.BrokenStateChanged), (bool _) => UpdateState());
        UpdateState();
    }

    /// <summary>A click on the ground: it places the draft, or tells what stands in the way.</summary>
    public void Confirm() =>
        _buttons.Find(button => State == BuildButtonsUiState.Edit ? button is UpgradeBuildButton : button is OkBuildButton)?.Press();

    public void Hide()
    {
        Item = null;
        EndListeningWhileShown();
        Hint.Hide();
        _followUi.Stop();
        _root.SetActive(false);
    }

    public void UpdateState()
    {
        if (Item is null)
            return;
        var check = CheckBuilding.Ok;
        foreach (var button in _buttons)
        {
            if (button.UpdateView(Item) && button.IsDefaultActionInState)
                check = button.CheckIsAppliable(Item);
        }

        Hint.Show(check, Item);
    }

    protected override void OnInit()
    {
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
