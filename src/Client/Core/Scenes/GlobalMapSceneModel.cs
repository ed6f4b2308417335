using Murvel.Client.Places;
using Murvel.Model.Places;

namespace Murvel.Client.Core;

/// <summary>The scene of the world map, which only developers open.</summary>
public sealed class GlobalMapSceneModel(GameManager manager, SceneDescription description)
    : RootedSceneModel<GlobalMapController>(manager, description);
