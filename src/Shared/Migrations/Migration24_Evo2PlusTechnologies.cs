using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Keeps its place in the numbering; <see cref="Migration28_Evo2PlusTechnologiesAgain"/> does the work.</summary>
public sealed class Migration24_Evo2PlusTechnologies : Migration
{
    public override void Run(RawNode data)
    {
    }
}
