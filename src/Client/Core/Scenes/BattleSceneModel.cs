using Murvel.Client.Places;
using Murvel.Model.Places;

namespace Murvel.Client.Core;

/// <summary>The scene of a location.</summary>
public sealed class BattleSceneModel(GameManager manager, SceneDescription description)
    : RootedSceneModel<BattleController>(manager, description);
