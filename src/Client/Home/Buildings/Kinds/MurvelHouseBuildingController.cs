using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A house for the workers of one element.</summary>
public sealed class MurvelHouseBuildingController : BuildingController
{
    [Authored] private SceneObject _snore;

    private int _sleepers;

    /// <summary>Where pets lie while they sleep, and come out when they wake.</summary>
    [Authored] public Transform SleepTransform { get; private set; }

    public override string ControllerTag => "murvel_house";

    /// <summary>The house snores while anybody is inside.</summary>
    public void CountSleeper(bool fallsAsleep) => _snore.SetActive((_sleepers += fallsAsleep ? 1 : -1) > 0);
}
