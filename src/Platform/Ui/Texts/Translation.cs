namespace Murvel.Platform.Ui;

/// <summary>A text in the player's language, its letters in the order in which they are read.</summary>
/// <param name="Value">The text.</param>
/// <param name="RightToLeft">Its letters follow each other from the right.</param>
/// <param name="Mirrored">It stands among such texts: what would be at its left is at its right.</param>
public readonly record struct Translation(string Value, bool RightToLeft = false, bool Mirrored = false);
