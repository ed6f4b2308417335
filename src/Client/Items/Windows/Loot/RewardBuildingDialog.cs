/*
 * Shows a building in a 3D preview, with its rewards and a button to take them. OnShow needs a
 * RewardBuildingBuildingModel with at least one reward and then starts FollowCooldown, a routine
 * that asks the building for its state once a second and updates the button, timer and visuals.
 * Taking the reward restarts that routine. OnHide stops it and hides the preview, which itself
 * lives until OnDispose.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>A building's reward, and the time until it can be taken again.</summary>
[TypeKey<DialogController>(RewardBuildingDialog.Id)]
public sealed class RewardBuildingDialog : BackpackDialog<BuildingDialogContext>
{
    public const string Id = "reward_building";

    /// <summary>Those that no reward fills yet are locked.</summary>
    private const int CellsCount = 3;

    [Authored] private EmbeddedPanelTitleController _embeddedPanelTitle;
    [Authored] private RenderTextureImage _renderTextureImage;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private TooltipItemCell _itemTemplate;
    [Authored] private TimerCoroutineController _timerController;
    [Authored] private SceneObject _readyText;
    [Authored] private Button _takeRewardsButton;

    private InstantiableUiList<TooltipItemCell> _items = null!;
    private UI3DSceneGeneralController _preview = null!;
    private RewardBuildingVisualsController? _visuals;

    /// <summary>What a tier of such a building gives; logs an error if that is nothing.</summary>
    public static List<SingleRewardInfo> GetRewards(BuildingDescription? building, GameManager manager)
    {
        var world = manager.RunningWorld;
        if (building is RewardBuildingBuildingDescription { RewardId: [_, ..] id })
            return RewardInfo.Create(world.References.Rewards[id].Reward, world).GetInfo();
        manager.Stage.Log.Error($"No rewards for reward building {building?.Id}");
        return [];
    }

    /// <summary>
    /// It carries no building, so OnShow leaves at its first check.
    /// </summary>
    protected override DialogContext MakeDefaultContext() => new RewardBuildingDialogContext(null, null);

    protected override void OnInit()
    {
        _embeddedPanelTitle.Init(_manager);
        _items = new(_itemTemplate, _itemsRoot, _manager);
        // Made once and reused by later showings, which is why OnHide only hides it.
        _preview = UI3DSceneGeneralController.Create(_manager, _renderTextureImage);
        Listen(_takeRewardsButton, nameof(Button.Clicked), TryTakeRewards);
    }

    protected override void OnDispose() => _preview.Dispose();

    protected override void OnShow()
    {
        if (Context.Building is not RewardBuildingBuildingModel building)
            return;
        // Checked before the handler, the preview and the routine are started, so a building
        // without rewards closes without them.
        if (GetRewards(building.Description, _manager) is not [_, ..] rewards)
        {
            Hide();
            return;
        }

        DragDropHandler = new InventoryDragDropHandler(_manager, null, useDoubleClick: false);
        _embeddedPanelTitle.Show(Context.Location, building);
        _preview.Show();
        _preview.SpawnPrefab(building.Description.Building3dSceneAsset is [_, ..] asset ? asset : building.Description.View.Prefab);
        // Belongs to the prefab just spawned, so it is looked up at each showing. Without it an
        // error is logged and the rest of the window still works.
        _visuals = _preview.PrefabObject?.Get<RewardBuildingVisualsController>();
        if (_visuals is null)
            _manager.Stage.Log.Error("Component of type RewardBuildingVisualsController was not found in UI 3D scene");
        _visuals?.UpdateCollectionState(building.Collection);
        Run(FollowCooldown(building, rewards));
    }

    protected override void OnHide()
    {
        // FollowCooldown loops without an end of its own, so it has to be stopped here or it would
        // go on updating a hidden window.
        StopAll();
        base.OnHide();
        _preview.Hide();
    }

    private IEnumerator FollowCooldown(RewardBuildingBuildingModel building, List<SingleRewardInfo> rewards)
    {
        // Null equals neither true nor false, so the first pass draws the cells in any case. Later
        // passes redraw them only when readiness flips, which spares refilling the list each
        // second.
        bool? wasReady = null;
        while (true)
        {
            var canTake = building.CanTakeReward();
            if (canTake != wasReady)
                ShowRewards(rewards, canTake);
            wasReady = canTake;
            _takeRewardsButton.SetBlocked(canTake ? null : "ui_reward_building_blocked".ToLocalized());
            _readyText.SetActive(canTake);
            _visuals?.UpdateRewardState(canTake);
            _timerController.Owner.SetActive(building.IsAvailable() && !canTake);
            // The timer is started as paused and gets the remaining cooldown afresh on each pass.
            _timerController.Setup(building.GetTakeRewardCooldown(), "ui_collection_tree_hint2_text", isPaused: true);
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>
    /// Fills at least three cells: two rewards give two cells and one lock, while five rewards give
    /// five cells and no lock. Until the reward can be taken its cells are blank, but the locks are
    /// shown either way.
    /// </summary>
    private void ShowRewards(List<SingleRewardInfo> rewards, bool canTake) => _items.Fill(
        Enumerable.Range(0, Math.Max(rewards.Count, CellsCount)),
        (cell, index) =>
        {
            if (index >= rewards.Count)
            {
                cell.Show("icon/lock", Rarity.Unknown, 0, () => TooltipModel.BuildFromTermText(
                    "ui_collection_tree_tooltip_header_text", "ui_collection_tree_tooltip_description_text", World));
            }
            else if (canTake)
                cell.Show(rewards[index]);
            else
                cell.Show(null, Rarity.Unknown, 0, null);
        });

    private void TryTakeRewards()
    {
        if (Context.Building is not RewardBuildingBuildingModel building)
            return;
        // The call both tries to collect and tells the outcome; an answer other than these two
        // changes nothing in the window.
        switch (building.CollectReward())
        {
            case RewardBuildingAnswer.NoRoom:
                _manager.UiManager.NotifyManager.ShowBad("ui_notify_inventory_is_full".ToLocalized(), _itemsRoot.Transform.Position);
                break;
            case RewardBuildingAnswer.Taken:
                // The running loop has to stop first, or two of them would update the same
                // controls. The new one starts with no remembered state and so redraws the cells
                // on its first pass.
                StopAll();
                Run(FollowCooldown(building, GetRewards(building.Description, _manager)));
                break;
        }
    }
}
