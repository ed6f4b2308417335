using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// Sees the objects of a save that have one of its keys. <paramref name="Visit"/> answers whether an object was what the
/// visitor looks for; then it will see nothing inside that object.
/// </summary>
internal sealed record Visitor(string[] Keys, Func<RawNode, bool> Visit);
