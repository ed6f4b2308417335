namespace Murvel.Tools.Editing;

/// <summary>What sits on a node's object: an item, a layer, the settings for the parent's layer, or a point.</summary>
public abstract class GenNodeComponentDescrView : DescrView;
