/*
 * Gives an entry its view at construction, and leaves subclasses a second step, CacheDependencies,
 * for references to look up later, such as a shop's pet preset.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>An entry of the codex.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class CodexRecordDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    public CodexRecordViewDescription View { get; } = new(node.TryGetNode("view"), references);

    public abstract void CacheDependencies(References references);
}
