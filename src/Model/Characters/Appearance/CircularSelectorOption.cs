namespace Murvel.Model.Characters;

/// <summary>One option of a selector that goes round.</summary>
public abstract class CircularSelectorOption;
