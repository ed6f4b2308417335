using System.Numerics;
using Murvel.Model.Characters;

namespace Murvel.Model.Places;

/// <summary>Finds what is near a point. The model has no spatial index: a running scene installs its grid here.</summary>
public class SpatialPartitioningProvider
{
    private readonly Stack<SpatialPartitioningQueryPoolItem> _queryPool = [];
    private SpatialPartitioningProvider? _runtimeSpatialPartitioningProvider;

    public void SetRuntimeSpatialPartitioningProvider(SpatialPartitioningProvider? provider) =>
        _runtimeSpatialPartitioningProvider = provider;

    /// <summary>Lists for one query, to be disposed after it.</summary>
    public SpatialPartitioningQueryPoolItem TakeQuery() =>
        _queryPool.TryPop(out var free) ? free : new SpatialPartitioningQueryPoolItem(_queryPool);

    /// <summary>Appends to the list.</summary>
    public virtual void QueryCharactersInRange(List<CharacterModel> result, Vector3 position, float radius)
    {
        DiagnoseNotInitialized();
        _runtimeSpatialPartitioningProvider?.QueryCharactersInRange(result, position, radius);
    }

    /// <summary>Appends to the list.</summary>
    public virtual void QueryResourceObjectsInRange(List<ResourceObjectModel> result, Vector3 position, float radius)
    {
        DiagnoseNotInitialized();
        _runtimeSpatialPartitioningProvider?.QueryResourceObjectsInRange(result, position, radius);
    }

    protected virtual void DiagnoseNotInitialized()
    {
        if (_runtimeSpatialPartitioningProvider is null)
        {
            DevelopmentBuild.Error(
                "ERROR: SpatialPartitioningProvider is null! The access to LocationGrid is not allowed in this context. If you're sure "
                + "about your call, in tests for example, establish DummySpatialPartitioningProvider into "
                + "SetRuntimeSpatialPartitioningProvider.");
        }
    }
}
