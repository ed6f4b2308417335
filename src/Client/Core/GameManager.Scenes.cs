using Murvel.Client.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Core;

/// <content>The scenes in which the game is played, and what serves all of them.</content>
public sealed partial class GameManager
{
    public GameSceneManager GameSceneManager { get; private set; } = null!;

    public NavigationMapManager NavigationMapManager { get; } = new();

    public TouchController TouchController { get; private set; } = null!;

    public SceneObjectUpdater SceneObjectUpdater { get; private set; } = null!;

    /// <summary>The root of the current scene, from the moment at which it begins to build; none between two scenes.</summary>
    public ISceneController? SceneController => GameSceneManager.CurrentScene?.SceneController;

    /// <inheritdoc cref="SceneController"/>
    public BattleController? BattleController => SceneController as BattleController;

    /// <param name="progress">How much of the coming scene is loaded, 0 to 1.</param>
    internal void UpdateLoadingSceneProgress(float progress)
    {
        if (LoadCompleted)
            LocationScreen.SetProgress(progress);
        else
            ShowProgress(progress);
    }

    private void CreateSceneManagers()
    {
        TouchController = Owner.Add<TouchController>();
        SceneObjectUpdater = Owner.Add<SceneObjectUpdater>();
        GameSceneManager = new SceneObject(Stage, "Scenes", Owner).Add<GameSceneManager>();
        GameSceneManager.OnLoadScene += CompleteLoading;
    }
}
