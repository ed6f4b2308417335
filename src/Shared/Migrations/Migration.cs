using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// One step that brings an old save up to date. One object serves every save; lookup tables are all it may keep between runs.
/// </summary>
public abstract class Migration
{
    /// <summary>Edits the tree of the whole save in place.</summary>
    public abstract void Run(RawNode data);
}
