/*
 * Sends changes of both the enemy and the use target to one handler, which follows the target's
 * location object to its landmark and discovers nothing where a link after that object is missing.
 */
namespace Murvel.Client.Places;

/// <summary>Discovers a landmark when something that belongs to it is targeted.</summary>
public sealed class PlayerLandmarkDiscoveryBehaviour : PlayerBehaviour
{
    public PlayerLandmarkDiscoveryBehaviour(BattleController battle, PlayerTargetDetection detection) : base(battle)
    {
        Listen(detection, nameof(detection.OnEnemyVisionChange), TryDiscoverLandmark);
        Listen(detection, nameof(detection.OnUseVisionChange), TryDiscoverLandmark);
    }

    private static void TryDiscoverLandmark(IUseTargetController? target) =>
        target.GetLocationObject()?.LocationObjectLivePlacer?.Landmark?.TryDiscover();
}
