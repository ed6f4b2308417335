namespace Murvel.Platform.Ui.Layout;

/// <summary>Children from left to right.</summary>
public sealed class RowLayout() : LinearLayout(0);
