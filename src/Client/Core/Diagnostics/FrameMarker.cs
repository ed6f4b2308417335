using System.Diagnostics.Tracing;

namespace Murvel.Client.Core;

/// <summary>Names a stage of the frame to a profiler, such as dotnet-trace with the provider "Murvel-Frame".</summary>
public sealed class FrameMarker(string name)
{
    /// <summary>The stage lasts until what this returns is disposed.</summary>
    public Running Begin()
    {
        FrameEvents.Log.StageStart(name);
        return new Running(name);
    }

    public readonly struct Running(string name) : IDisposable
    {
        public void Dispose() => FrameEvents.Log.StageStop(name);
    }

    [EventSource(Name = "Murvel-Frame")]
    private sealed class FrameEvents : EventSource
    {
        public static readonly FrameEvents Log = new();

        [Event(1)]
        public void StageStart(string stage)
        {
            if (IsEnabled())
                WriteEvent(1, stage);
        }

        [Event(2)]
        public void StageStop(string stage)
        {
            if (IsEnabled())
                WriteEvent(2, stage);
        }
    }
}
