using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Runs steps for somebody who is no component, across scenes.</summary>
public sealed class RoutineHolder : ControllerBase
{
    public static RoutineHolder CreateInstance(Stage stage, string customName)
    {
        var holder = new SceneObject(stage, customName);
        stage.Scenes.Keep(holder);
        return holder.Add<RoutineHolder>();
    }

    /// <summary>Ends the steps with it.</summary>
    public void Dispose()
    {
        StopAll();
        Owner.Destroy();
    }
}
