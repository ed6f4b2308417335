using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Keeps its place in the numbering; sessions clean up after themselves.</summary>
public sealed class Migration4_OldSessionCleanup : Migration
{
    public override void Run(RawNode data)
    {
    }
}
