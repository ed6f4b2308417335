using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Decor that starts its effects once the scene is ready, unless the graphics are at their lowest.</summary>
public sealed class LocationDecorEffectController : LocationDecorController
{
    [Authored] private FxSpawner[] _fxSpawners = [];

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        if (manager.QualityManager.CurrentQualityType != QualityType.Low)
            Listen(battleController, nameof(battleController.OnInited), Spawn);
    }

    private void Spawn() => Array.ForEach(_fxSpawners, static spawner => spawner.Spawn());
}
