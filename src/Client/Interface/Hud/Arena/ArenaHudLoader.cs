/*
 * Copies the arena HUD from its prefab under its own owner when the player is at the canyon
 * challenge, and disposes of that copy with itself.
 */
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Makes the arena's HUD, at the arena only.</summary>
public sealed class ArenaHudLoader : BattleHudPart
{
    [Authored] private ArenaHudController _prefab;

    private ArenaHudController? _instance;

    protected override void OnInit()
    {
        if (!Player.CanyonChallengeModel.IsPlayerAtLocation)
            return;

        _instance = _prefab.Copy(Owner);
        _instance.Owner.SetActive(true);
        _instance.Init(Manager, Battle);
    }

    /// <summary>
    /// Away from the arena no copy was made, and there is nothing to dispose of.
    /// </summary>
    protected override void OnDispose() => _instance?.Dispose();
}
