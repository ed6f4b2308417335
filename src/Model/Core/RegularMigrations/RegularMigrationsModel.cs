using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Core;

/// <summary>Runs the design's resets at the start of the game. They have nothing to do with the migrations of old saves.</summary>
public sealed class RegularMigrationsModel(RegularMigrationsData data, World world)
{
    /// <param name="force">Also resets a player who was created in this run, and so has nothing to reset.</param>
    public void Run(Player player, bool force)
    {
        var descriptions = world.References.RegularMigrations;
        foreach ((string id, var description) in descriptions)
        {
            var saved = data.Migrations.GetOrCreate(id);
            int target = (int)description.Revision.Generate(player, world);
            if (saved.Revision >= target)
                continue;
            if (force || !player.FirstSession)
            {
                foreach (var item in description.Items)
                    item.Run(player, world);
                GameLog.Info($"#regular_migration# {id} migrated to revision {target}");
            }
            saved.Revision = target;
        }
        data.Migrations.RemoveWhere(id => !descriptions.ContainsKey(id));
    }
}
