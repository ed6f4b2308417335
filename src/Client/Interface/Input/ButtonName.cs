namespace Murvel.Client.Interface;

/// <summary>The buttons of the virtual gamepad that keyboard and real gamepads drive together.</summary>
public enum ButtonName
{
    North,
    South,
    East,
    West,
    R1,
    R2,
    R3,
    L1,
    L2,
    L3,
    Up,
    Down,
    Left,
    Right,
    Start,

    /// <summary>A button of windows. In the HUD a gamepad reaches the next ones while it is held.</summary>
    Select,

    Slot1,
    Slot2,
    Slot3,

    /// <summary>Only on the keyboard: a gamepad has no button left for it.</summary>
    Slot4,

    Shop,
    Workshop,
    Codex,
    Ladders,
    Emotions,
    PutAll,
    News,
    Calendar,
    Clan,
    ClanBuildings,
    Chat,

    /// <summary>Accepts what the HUD offers at the moment, such as the next wave.</summary>
    Offer,

    /// <summary>Casts the ability of the pet that is out.</summary>
    Ability,

    /// <summary>On a gamepad the same as <see cref="R3"/>, which throws things away in windows.</summary>
    Map,

    /// <summary>Only on the keyboard: with a gamepad the ring goes to the button.</summary>
    Sort,

    /// <summary>On a gamepad the same as <see cref="ClanBuildings"/>, which come first on the clan's grounds.</summary>
    FieldGuide,

    /// <summary>Only in windows. On a gamepad the same as <see cref="Start"/>, whose key opens the settings everywhere.</summary>
    Split,

    /// <summary>Only in windows: uses the selected item, or puts it on, where <see cref="West"/> belongs to the window beside the backpack.</summary>
    UseItem,

    /// <summary>Only on the keyboard, in windows: with a gamepad a stack can be split.</summary>
    TakeOne,

    /// <summary>Only on the keyboard, in windows: back to the one from which the open one was opened.</summary>
    Parent,

    /// <summary>Opens the Ship's Log. Only on the keyboard: with a gamepad the way there is through the quests, whose button it names.</summary>
    Log,

    // What a gamepad has sticks for.
    WalkForward,
    WalkBack,
    WalkLeft,
    WalkRight,
    TurnLeft,
    TurnRight,
}
