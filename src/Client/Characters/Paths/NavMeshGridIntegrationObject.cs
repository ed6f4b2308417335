using Murvel.Model.Places;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>The composites of one scene object, which are placed and removed together.</summary>
public sealed class NavMeshGridIntegrationObject(List<NavMeshGridComposite> composites)
{
    public void SetNavMeshPlaced(bool placed)
    {
        foreach (var composite in composites)
            composite.SetNavMeshPlaced(placed);
    }

    /// <summary>Call it after the object has moved or turned.</summary>
    public void UpdateNavMeshPlacedPosition() => composites.ForEach(static composite => composite.UpdateNavMeshPlacedPosition());

    public void RemoveNavMeshGridComponentsIntegration() => composites.ForEach(static composite => composite.Dispose());

    public NavMeshGridComposite? FindNavMeshCompositeByGameObjectName(string name) =>
        composites.Find(composite => composite.Owner.Name == name);

    public void AddNavMeshGridComposite(NavMeshGridComposite navMeshComposite) => composites.Add(navMeshComposite);

    public bool RemoveNavMeshGridComposite(NavMeshGridComposite navMeshComposite, bool dispose)
    {
        if (!composites.Remove(navMeshComposite))
        {
            GameLog.Error(
                "NavMeshGridIntegrationObject: provided nav mesh object is not the part of integration object that can be removed");
            return false;
        }
        if (dispose)
            navMeshComposite.Dispose();
        return true;
    }

    /// <summary>Hands one composite to an object of its own; it stays placed or not, as it was.</summary>
    public NavMeshGridIntegrationObject SeparateNavMeshObject(NavMeshGridComposite navMeshComposite)
    {
        if (!composites.Remove(navMeshComposite))
            DevelopmentBuild.Fail("NavMeshGridIntegrationObject: separation nav mesh collider must be part of integration object to be separated");
        return new NavMeshGridIntegrationObject([navMeshComposite]);
    }
}
