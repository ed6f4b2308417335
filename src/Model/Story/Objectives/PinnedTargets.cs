namespace Murvel.Model.Story;

/// <summary>The kinds of thing that a pinned objective can point at.</summary>
[Flags]
public enum PinnedTargets
{
    None = 0,
    Character = 1,
    ResourceObject = 2,
    LootObject = 4,
    UseTarget = 8,
    Building = 16,
    Route = 32,

    /// <summary>Wherever an item can come from.</summary>
    ItemSources = Character | ResourceObject | Building,
}
