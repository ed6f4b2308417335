namespace Murvel.Platform.Ui;

/// <summary>Children from left to right.</summary>
public sealed class RowLayout() : LinearLayout(0);
