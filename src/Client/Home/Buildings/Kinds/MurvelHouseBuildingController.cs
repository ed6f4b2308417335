using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A house for the workers of one element.</summary>
public sealed class MurvelHouseBuildingController : BuildingController
{
    /// <summary>Where pets lie while they sleep, and come out when they wake.</summary>
    [Authored] public Transform SleepTransform { get; private set; }

    public override string ControllerTag => "murvel_house";
}
