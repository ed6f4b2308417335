using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Places;

/// <summary>Where somebody appears who comes through an entrance.</summary>
public static class LocationEntranceSpawnPosition
{
    /// <summary>The position of one of the location's slots for that entrance, each as likely as the others.</summary>
    public static Vector3 Generate(LocationModel location, string entranceId, out bool complete, World world)
    {
        var slot = location.GenContext?.Result.ItemsList
            .Where(item => item.GenItem is EntranceGenItem { ItemType: ItemType.EntranceSlot } entrance
                && entrance.EntranceId == entranceId)
            .MinBy(_ => world.Randoms.EngineValue());
        complete = slot != null;
        if (!complete)
            GameLog.Error(
                location.GenContext == null ? "location hasn't generated content" : $"location hasn't entrance id '{entranceId}'");
        return slot?.Postion ?? Vector3.Zero;
    }
}
