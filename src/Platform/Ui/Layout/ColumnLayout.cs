namespace Murvel.Platform.Ui;

/// <summary>Children from the top down.</summary>
public sealed class ColumnLayout() : LinearLayout(1);
