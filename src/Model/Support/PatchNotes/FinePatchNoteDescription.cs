/*
 * Reads a build's patch note, with a switch and its pages.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>The larger news of one build.</summary>
public sealed class FinePatchNoteDescription(RawNode node, References references)
{
    public bool Enabled { get; } = node.GetBool("enabled");

    public int BuildNumber { get; } = node.GetInt("build_number");

    /// <summary>
    /// Built at construction in the order of the node's list; each page may be a subtype, such as a
    /// reward page.
    /// </summary>
    public IReadOnlyList<FinePatchNoteScreenDescription> Screens { get; } =
        node.GetNodeList("screens").ConvertAll(references.BuildTypedDescription<FinePatchNoteScreenDescription>);
}
