using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A scene that the game can be in.</summary>
public sealed class SceneDescription(string id, RawNode node) : Description(id)
{
    public string ScenePath { get; } = node.GetAddress("scene_path");

    public string SceneName => Path.GetFileNameWithoutExtension(ScenePath);

    /// <summary>The object that carries the scene's root controller.</summary>
    public string RootObjectName { get; } = node.GetString("game_object_name");
}
