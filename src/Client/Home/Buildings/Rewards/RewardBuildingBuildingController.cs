/*
 * Shows on the model, on the minimap and in a marker whether a reward can be taken. UpdateState
 * reads everything afresh and has three triggers: the reward event, a routine that ticks once a
 * second for the countdown, and OnUpdate when the answer differs from the one kept in
 * _showsReward. Progress of the collection goes to the visuals by itself.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A building that gives a reward after every cooldown, with a present or the time until the next one over it.</summary>
public sealed class RewardBuildingBuildingController : BuildingController
{
    private const float MarkerHeight = 2;

    [Authored] private RewardBuildingVisualsController? _visualsController;
    [Authored] private SceneObject? _minimapPresentIcon;

    private BuildingIconController? _marker;
    private Routine? _updateStateRoutine;
    private bool _showsReward;

    public override string ControllerTag => "reward_building";

    private RewardBuildingBuildingModel RewardBuilding => (RewardBuildingBuildingModel)Building;

    /// <summary>
    /// Either is enough, so an available building can be used while its cooldown still runs.
    /// </summary>
    public override bool CheckUse() => base.CheckUse() && (RewardBuilding.IsAvailable() || RewardBuilding.CanTakeReward());

    protected override void OnAttach()
    {
        Listen(Building.Collection, nameof(BuildingCollection.Changed), OnCollectionChanged);
        Listen(RewardBuilding, nameof(RewardBuilding.OnRewardStateChanged), (bool _) => UpdateState());
        _visualsController?.UpdateCollectionState(Building.Collection);
        _marker = BuildingIconController.Take(BattleController, "@RewardBuildingMarker", Transform, MarkerHeight);
        // Has to follow the Take above, since the routine writes to the marker.
        FollowCooldown();
    }

    protected override void OnDispose() => _marker?.Dispose();

    protected override void OnEnable()
    {
        base.OnEnable();
        // Enabling may come before attaching, when there is no marker yet; OnAttach then starts
        // the routine itself.
        if (IsAttached)
            FollowCooldown();
    }

    protected override void OnUpdate()
    {
        // The cooldown can end between two ticks, and this shows the present at once instead of up
        // to a second late.
        if (IsAttached && RewardBuilding.CanTakeReward() != _showsReward)
            UpdateState();
    }

    private void OnCollectionChanged(BuildingCollection collection) => _visualsController?.UpdateCollectionState(collection);

    private void FollowCooldown()
    {
        // OnAttach and OnEnable both come here, and without this stop two loops would run side by
        // side.
        _updateStateRoutine?.Stop();
        _updateStateRoutine = Run(EverySecond());

        IEnumerator EverySecond()
        {
            while (true)
            {
                UpdateState();
                yield return Wait.Seconds(1);
            }
        }
    }

    private void UpdateState()
    {
        var hasReward = _showsReward = RewardBuilding.CanTakeReward();
        _visualsController?.UpdateRewardState(hasReward);
        _minimapPresentIcon?.SetActive(hasReward);
        _marker?.SetVisible(RewardBuilding.IsAvailable());
        // Picture and time exclude each other: with a reward the text is empty, without one the
        // sprite is null.
        _marker?.SetSprite(hasReward ? "icon/gift" : null);
        _marker?.SetText(hasReward ? "" : TextHelper.ParsTime(RewardBuilding.GetTakeRewardCooldown(), isShort: false));
    }
}
