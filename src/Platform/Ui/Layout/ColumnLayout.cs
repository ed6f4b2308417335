namespace Murvel.Platform.Ui.Layout;

/// <summary>Children from the top down.</summary>
public sealed class ColumnLayout() : LinearLayout(1);
