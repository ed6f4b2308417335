namespace Murvel.Client.Buildings.Rewards;

/// <summary>A building that gives a reward after every cooldown, with a present or the time until the next one over it.</summary>
public sealed class RewardBuildingBuildingController : BuildingController
{
    [Authored] private RewardBuildingVisualsController? _visualsController;
    [Authored] private SceneObject? _minimapPresentIcon;

    private Routine? _updateStateRoutine;

    public override string ControllerTag => "reward_building";

    private RewardBuildingBuildingModel RewardBuilding => (RewardBuildingBuildingModel)Building;

    public override bool CheckUse() => base.CheckUse() && (RewardBuilding.IsAvailable() || RewardBuilding.CanTakeReward());

    protected override void OnAttach()
    {
        Listen(Building.Collection, nameof(BuildingCollection.Changed), OnCollectionChanged);
        Listen(RewardBuilding, nameof(RewardBuilding.OnRewardStateChanged), (bool _) => UpdateState());
        _visualsController?.UpdateCollectionState(Building.Collection);
        FollowCooldown();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (IsAttached)
            FollowCooldown();
    }

    private void OnCollectionChanged(BuildingCollection collection) => _visualsController?.UpdateCollectionState(collection);

    private void FollowCooldown()
    {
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
        var hasReward = RewardBuilding.CanTakeReward();
        _visualsController?.UpdateRewardState(hasReward);
        _minimapPresentIcon?.SetActive(hasReward);

        // Awaits RewardBuildingMarker: hidden unless IsAvailable; the present when it has a reward, else the cooldown.
    }
}
