using Murvel.Platform.Routines;

namespace Murvel.Platform.Scenes;

/// <summary>A scene that is on its way in or out, a step each frame, so that a loading screen can be drawn meanwhile.</summary>
public sealed class SceneOperation : IOperation
{
    internal SceneOperation(string name) => Name = name;

    public string Name { get; }

    /// <summary>The loaded scene; null until then, and for good when there is none of that name.</summary>
    public Scene? Scene { get; internal set; }

    /// <summary>0 to 1.</summary>
    public float Progress { get; internal set; }

    public bool IsDone { get; internal set; }
}
