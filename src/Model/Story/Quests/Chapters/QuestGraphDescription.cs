/*
 * Builds a chapter's quest graph entirely in the constructor: it makes a node for each quest,
 * links it to follow-ups in the same chapter and records other follow-ups by id. Roots, leafs and
 * the dependency order come last, since they read the finished Parents and Uses lists. The
 * chapter's QuestIds must be filled beforehand, as its CacheDependencies does.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Story;

/// <summary>The quests of a chapter, joined by their follow-up links. The lists hold indexes into <see cref="NodeList"/>.</summary>
public sealed class QuestGraphDescription
{
    public QuestGraphDescription(QuestChapterDescription chapter, References references)
    {
        Chapter = chapter;
        // The query is lazy, so nodes are made in between the links: for quests A, B, C where A
        // leads to C, NodeList becomes A, C, B.
        foreach (var node in chapter.QuestIds.Select(id => Node(references.QuestDescriptions[id])))
        {
            foreach (var next in node.Quest.NextQuestIds.Select(id => references.QuestDescriptions[id]))
            {
                if (next.ChapterId == chapter.Id)
                    Link(node, Node(next));
                else
                    node.ExternalActivationQuestIds.Add(next.Id);
            }
        }
        Roots = [.. NodeList.Where(node => node.Parents.Count == 0).Select(node => node.GraphIndex)];
        Leafs = [.. NodeList.Where(node => node.Uses.Count == 0).Select(node => node.GraphIndex)];
        DependencyOrder = SortTopologically();
    }

    public QuestChapterDescription Chapter { get; }

    public Dictionary<QuestDescription, QuestGraphNodeDescription> Nodes { get; } = [];

    /// <summary>In order of first mention.</summary>
    public List<QuestGraphNodeDescription> NodeList { get; } = [];

    public IReadOnlyList<int> Roots { get; }

    public IReadOnlyList<int> Leafs { get; }

    /// <summary>Every quest after those that lead to it; quests on or behind a cycle are left out.</summary>
    public IReadOnlyList<int> DependencyOrder { get; }

    private static void Link(QuestGraphNodeDescription parent, QuestGraphNodeDescription child)
    {
        // A quest that leads to itself would otherwise be its own parent, and could never be a
        // root or enter the order.
        if (parent == child || parent.Uses.Contains(child))
            return;
        parent.Uses.Add(child);
        child.Parents.Add(parent);
    }

    private QuestGraphNodeDescription Node(QuestDescription quest)
    {
        // NodeList.Count is read before the node is added, so GraphIndex equals its position in
        // NodeList, which the index lists rely on.
        if (!Nodes.TryGetValue(quest, out var node))
            NodeList.Add(Nodes[quest] = node = new QuestGraphNodeDescription(quest, NodeList.Count));
        return node;
    }

    /// <summary>
    /// Counts down each quest's unplaced parents and adds the quest when none is left; the growing
    /// order is also the work queue. With links A to B, A to C and B to C, C starts at 2, drops to
    /// 1 after A and to 0 after B, which gives A, B, C.
    /// </summary>
    private List<int> SortTopologically()
    {
        var unvisitedParents = NodeList.ConvertAll(node => node.Parents.Count);
        List<int> order = [.. Roots];
        for (int i = 0; i < order.Count; i++)
        {
            foreach (var child in NodeList[order[i]].Uses)
            {
                if (--unvisitedParents[child.GraphIndex] == 0)
                    order.Add(child.GraphIndex);
            }
        }
        return order;
    }
}

/// <summary>One quest in a plot graph.</summary>
public sealed class QuestGraphNodeDescription(QuestDescription quest, int graphIndex)
{
    public QuestDescription Quest { get; } = quest;

    public int GraphIndex { get; } = graphIndex;

    /// <summary>Follow-up quests in other chapters.</summary>
    public List<string> ExternalActivationQuestIds { get; } = [];

    public List<QuestGraphNodeDescription> Parents { get; } = [];

    public List<QuestGraphNodeDescription> Uses { get; } = [];
}
