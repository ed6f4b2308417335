using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Drops ids of accounts that a misspelt request made.</summary>
public sealed class Migration76_UidHistoryCleanup : Migration
{
    public override void Run(RawNode data)
    {
        var player = data.TryGetNode("player");
        player["uid_history"] = new RawList(
            player.GetStringList("uid_history").Where(uid => !uid.EndsWith("lgoin", StringComparison.Ordinal)));
    }
}
