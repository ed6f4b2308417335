/*
 * Calls back those who wait for a load: handles queue up through Add, and Deliver empties the
 * queue, logging what a subscriber throws so that the others still get their turn.
 */
using Murvel.Platform.Diagnostics;

namespace Murvel.Platform.Assets;

/// <summary>Those who wait for a load are told in the next frame's asset step.</summary>
internal sealed class AssetDeliveries(Log log)
{
    private List<AssetHandle> _toDeliver = [];
    private List<AssetHandle> _delivering = [];

    public void Add(AssetHandle handle) => _toDeliver.Add(handle);

    public void Deliver()
    {
        if (_toDeliver.Count == 0)
            return;
        (_toDeliver, _delivering) = (_delivering, _toDeliver);
        // Handles added by these calls land in the other list and wait for the next Deliver.
        foreach (var handle in _delivering)
        {
            try
            {
                handle.Deliver();
            }
            catch (Exception error)
            {
                log.Exception(error, $"after the load of '{handle.Address}'");
            }
        }
        _delivering.Clear();
    }
}
