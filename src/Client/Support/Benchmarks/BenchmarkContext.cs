using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Places;
using Murvel.Platform.Routines;

namespace Murvel.Client.Support;

/// <summary>What a scenario does with the game.</summary>
public sealed class BenchmarkContext(GameManager manager)
{
    /// <summary>Seconds after which a load counts as hung.</summary>
    private const float LongestLoad = 60;
    private const float Step = 0.1f;

    /// <summary>Once in each wait.</summary>
    public event Action? OnLoadingHanged;

    public GameManager Manager => manager;

    /// <summary>The location's scene, while the player can play there.</summary>
    public BattleController? Battle => manager.BattleController is { IsPlaying: true } battle ? battle : null;

    public bool IsLevelLoading => (Battle is null && manager.SceneController is not GlobalMapController) || manager.GameSceneManager.IsLevelLoading();

    public IEnumerator WaitUntilLoadingComplete()
    {
        var (passed, isReported) = (0f, false);
        while (IsLevelLoading)
        {
            passed += Step;
            yield return Wait.RealSeconds(Step);
            if (passed <= LongestLoad || isReported)
                continue;
            isReported = true;
            OnLoadingHanged?.Invoke();
        }
    }

    /// <summary>A way to the location; none leads to a few.</summary>
    public bool TryFindRoute(string locationId, [NotNullWhen(true)] out NavigationMapRouteDescription? route) =>
        (route = manager.References!.NavigationMapRoutes.Values.FirstOrDefault(route => route.GetTargetLocation().Id == locationId)) is not null;

    /// <summary>Generates the location anew, and travels there. The player must not be in it.</summary>
    public IEnumerator LoadLocation(NavigationMapRouteDescription route, int seed, IReadOnlyList<string> requirements)
    {
        var map = manager.World!.GlobalMap;
        map.RemoveLocation(route.Location.Id, route.Level);
        map.ReloadOrGenerateLocation(route.Location.Id, route.Level, seed, requirements);
        yield return Travel(route);
    }

    /// <summary>Goes home, which is never generated anew. Whoever is in no location has nothing to leave.</summary>
    public IEnumerator LeaveLocation()
    {
        if (Battle is not null)
            yield return Travel(manager.References!.NavigationMap.LoadGameSpawnRoute);
    }

    private IEnumerator Travel(NavigationMapRouteDescription route)
    {
        Battle?.ChangeLocation(route);
        yield return WaitUntilLoadingComplete();
    }
}
