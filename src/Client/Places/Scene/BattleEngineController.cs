/*
 * Holds a pause lock on the engine from construction until ReleasePause, so that the engine can be
 * enabled and BattleController subscribed while the scene still loads.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Places;

/// <summary>Ties a scene to the simulation's clock, which it holds still until the scene is ready to be played.</summary>
public sealed class BattleEngineController
{
    private readonly object _loadingPauseObject = new();
    private readonly Engine _engine;
    private readonly BattleController _battleController;

    public BattleEngineController(GameManager manager, BattleController battleController)
    {
        (_engine, _battleController) = (manager.Engine!, battleController);
        // Taken before SetEnabled, so that the engine isn't enabled for a moment without the lock.
        _engine.AddPauseLock(_loadingPauseObject);
        _engine.OnEngineBasedUpdate += _battleController.EngineBasedUpdate;
        _engine.SetEnabled(true);
    }

    public bool IsReleased { get; private set; }

    public void ReleasePause()
    {
        IsReleased = true;
        _engine.ReleasePauseLock(_loadingPauseObject);
    }

    public void Dispose()
    {
        _engine.SetEnabled(false);
        _engine.OnEngineBasedUpdate -= _battleController.EngineBasedUpdate;
        // A scene closed before it was ready gives its lock back too; IsReleased then turns true
        // without play having begun.
        ReleasePause();
    }
}
