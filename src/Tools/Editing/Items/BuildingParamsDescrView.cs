namespace Murvel.Tools.Editing;

/// <summary>With what a location creates one of its buildings; it sits beside the building's own view.</summary>
public abstract class BuildingParamsDescrView : DescrView;
