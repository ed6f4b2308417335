using System.Runtime.CompilerServices;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Core;

/// <summary>Finds two models over one saved record, which would overwrite each other's changes. Developers switch it on.</summary>
public static class DataSharing
{
    private static readonly ConditionalWeakTable<object, object> Models = [];

    public static void Register(object data, object model, World world)
    {
        if (!world.Providers.Debug.TestDataSharing)
            return;

        if (Models.TryGetValue(data, out var other) && other != model)
            GameLog.Error($"DataSharing: {other} and {model} share a saved record");
        Models.AddOrUpdate(data, model);
    }
}
