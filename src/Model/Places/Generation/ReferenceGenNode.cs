using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A copy of a node of the database, with a name, a position and further components of its own.</summary>
public sealed class ReferenceGenNode : GenNode
{
    public ReferenceGenNode(RawNode descrNode, GenNodesDatabase genNodesDB)
        : base(genNodesDB.GetGenNodeDict(descrNode.GetString("target_node")), genNodesDB)
    {
        Name = descrNode.GetString("name");
        ReadRole(descrNode);
        AddComponents(descrNode, genNodesDB);
    }
}
