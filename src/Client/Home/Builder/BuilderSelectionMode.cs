namespace Murvel.Client.Home;

/// <summary>Which part of the menu is open. With <see cref="OtherTabs"/> the buildings are greyed out and can't be selected.</summary>
public enum BuilderSelectionMode { Default, FirstTab, OtherTabs }
