namespace Murvel.Tools.Editing;

/// <summary>What the parent's layer wants to know of a node.</summary>
public abstract class GenLayerChildDescrView : GenNodeComponentDescrView;
