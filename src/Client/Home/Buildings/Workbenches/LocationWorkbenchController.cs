/*
 * Hangs two items on the engine's metronomes for one workbench: a very slow one for repeating
 * orders and a slow one for crafting. They start in the constructor and tick until Dispose, so the
 * owner has to call it when the workbench goes.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;

namespace Murvel.Client.Home;

/// <summary>Ticks one workbench, which measures the time by itself.</summary>
public sealed class LocationWorkbenchController
{
    private readonly MetronomeItem _autoRepeat;
    private readonly MetronomeItem _craftAndFlush;

    /// <param name="storage">Where it takes its ingredients from and puts its products.</param>
    public LocationWorkbenchController(Engine engine, BaseWorkbench workbench, StorageInventories storage)
    {
        _autoRepeat = new AutoRepeatMetronomeItem(workbench, storage);
        _craftAndFlush = new CraftAndFlushMetronomeItem(workbench, storage);
        _autoRepeat.SetMetronome(engine.VerySlowRuntimeMetronome);
        _craftAndFlush.SetMetronome(engine.SlowMetronome);
    }

    public void Dispose()
    {
        // Null takes the item off its metronome, which would otherwise go on ticking the
        // workbench.
        _craftAndFlush.SetMetronome(null);
        _autoRepeat.SetMetronome(null);
    }

    private sealed class AutoRepeatMetronomeItem(BaseWorkbench workbench, StorageInventories storage) : MetronomeItem
    {
        public override void Tick(double period) => workbench.PingAutoRepeat(storage);
    }

    private sealed class CraftAndFlushMetronomeItem(BaseWorkbench workbench, StorageInventories storage) : MetronomeItem
    {
        public override void Tick(double period)
        {
            // The workbench decides whether an update is due, so a tick may pass without any work.
            if (workbench.ShouldUpdateNow())
                workbench.UpdateTo(storage);
        }
    }
}
