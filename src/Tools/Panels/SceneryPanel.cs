using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Panels;

/// <summary>Puts decor before the player of which the game's places have none, one at a time.</summary>
public sealed class SceneryPanel(GameManager game) : IDebugPanel
{
    /// <summary>Templates of the tools.</summary>
    private static readonly string[] Kinds = ["hopper", "pageant", "pond", "sleeper", "swell", "thumper", "updraught"];

    /// <summary>Whose looks the sleeper takes; it needs one of them in the location.</summary>
    private const string Sleeper = "mur_avatar_traveller";

    public string Name => "scenery";

    public LocationDecorController? Shown { get; private set; }

    public void Draw(PanelGui gui)
    {
        if (game.BattleController is not { IsPlaying: true } battle)
            return;
        foreach (var kind in Kinds)
        {
            if (gui.Line(kind))
                Put(battle, $"scenery/{kind}");
        }
    }

    private void Put(BattleController battle, string address)
    {
        if (Shown.Alive())
            battle.LocationController.RemoveLocationDecorObject(Shown);
        game.RunningWorld.References.LocationDecorObjectViews[address] = new(address, JSONUtil.ReadJsonText($$"""{ "prefab": "{{address}}" }"""));
        var player = battle.Player.Character;
        var place = player.Position + Vector3.Transform(4 * Vector3.UnitZ, Euler.ToRotation(player.Rotation));
        if (address.EndsWith("sleeper", StringComparison.Ordinal) && battle.Location.Characters.GetValues().All(static one => one.AvatarId != Sleeper))
            battle.Location.CreateCharacter(new CharacterSettingsProvider
            {
                World = game.RunningWorld,
                Location = battle.Location,
                AvatarDescription = game.RunningWorld.References.Avatars[Sleeper],
                Position = place + 2 * Vector3.UnitX,
            });
        Shown = battle.LocationController.CreateLocationDecorObject(address, place, Quaternion.Identity);
    }
}
