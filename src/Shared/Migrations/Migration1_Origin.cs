using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>The first version: saves begin here.</summary>
public sealed class Migration1_Origin : Migration
{
    public override void Run(RawNode data)
    {
    }
}
