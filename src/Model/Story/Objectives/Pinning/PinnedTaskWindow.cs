namespace Murvel.Model.Story;

/// <summary>The windows in which a pinned task can be done without going anywhere.</summary>
public enum PinnedTaskWindow
{
    None,
    Backpack,
    Craft,
    Builder,
    Murvels,
    Journal,
}
