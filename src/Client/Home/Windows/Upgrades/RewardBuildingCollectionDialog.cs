/*
 * Adds a tip and a button for viewing the rewards to the collection dialog. The base methods run
 * first and do the real work of filling and completing; the tip is then set once and again at each
 * change of the collection.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>The site of a building that hands out rewards, with a look at those.</summary>
[TypeKey<DialogController>(RewardBuildingCollectionDialog.Id)]
public sealed class RewardBuildingCollectionDialog : CollectionDialog
{
    public new const string Id = "reward_building_collection";

    [Authored] private SceneObject _tipRoot;
    [Authored] private Button _rewardsButton;

    protected override void OnInit()
    {
        base.OnInit();
        Listen(_rewardsButton, nameof(Button.Clicked), OnOpenRewardsButtonClick);
    }

    protected override void OnShow()
    {
        base.OnShow();
        ListenWhileShown(Collection, nameof(BuildingCollection.Changed), (BuildingCollection _) => UpdateTip());
        UpdateTip();
    }

    /// <summary>
    /// The tip shows only while something is still to be brought: a missing, filled or completed
    /// collection hides it.
    /// </summary>
    private void UpdateTip() => _tipRoot.SetActive(Collection is { IsCompleted: false } collection && !collection.IsFilled());

    private void OnOpenRewardsButtonClick()
    {
        if (Building is { } building)
            _manager.DialogsManager.Get<RewardBuildingRewardDialog>()?.Show(building);
    }
}
