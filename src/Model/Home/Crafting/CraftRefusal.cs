namespace Murvel.Model.Home;

/// <summary>Why a recipe can't be made now.</summary>
public enum CraftRefusal
{
    /// <summary>Another window makes it, or it makes itself.</summary>
    NotHere,
    NoWorkbench,
    WorkbenchTier,
    TooFar,
    WorkbenchBroken,
    WorkbenchUnderConstruction,
    StoryLevel,
    AutoRepeat,
    BlueprintParts,
    QueueFull,
    FieldSown,
    NoEgg,
    IncubatorBusy,
    NoRoom,
    Ingredients,
}
