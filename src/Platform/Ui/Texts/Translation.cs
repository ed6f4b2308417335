namespace Murvel.Platform.Ui.Texts;

/// <summary>A text in the player's language, its letters in the order in which they are read.</summary>
public readonly record struct Translation(string Value, bool RightToLeft = false);
