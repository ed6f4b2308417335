namespace Murvel.Platform.Ui;

/// <summary>A letter of a font by its number there, with the way to the next one at size 1.</summary>
internal readonly record struct Glyph(Font Font, int Index, float Advance);
