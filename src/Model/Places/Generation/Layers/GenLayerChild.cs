namespace Murvel.Model.Places;

/// <summary>Marks a node as one that its parent's layer places.</summary>
public abstract class GenLayerChild(GenNode node) : GenNodeComponent(node);
