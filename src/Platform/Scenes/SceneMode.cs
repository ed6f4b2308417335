namespace Murvel.Platform.Scenes;

public enum SceneMode
{
    /// <summary>Takes the place of all scenes that are loaded.</summary>
    Single,

    /// <summary>Comes beside them.</summary>
    Additive,
}
