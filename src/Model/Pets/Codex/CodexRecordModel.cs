using Murvel.Model.Core;

namespace Murvel.Model.Pets;

/// <summary>The player's state of an entry of the codex.</summary>
public abstract class CodexRecordModel(CodexRecordDescription description, World world)
{
    public CodexRecordDescription Description { get; } = description;

    protected World World { get; } = world;
}
