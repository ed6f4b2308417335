namespace Murvel.Platform.Rendering;

/// <summary>There is no screen to open a window on.</summary>
public sealed class NoDisplayException() : Exception(
    "No display was found, so no window can be opened. Start it on a desktop, or under a virtual screen: xvfb-run -s \"-screen 0 1280x720x24\" <command>.");
