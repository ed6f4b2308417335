namespace Murvel.Model.Places;

/// <summary>To be installed where no location grid exists: finds nothing, and doesn't complain.</summary>
public sealed class DummySpatialPartitioningProvider : SpatialPartitioningProvider
{
    protected override void DiagnoseNotInitialized()
    {
    }
}
