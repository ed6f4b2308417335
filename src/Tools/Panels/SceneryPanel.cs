using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Panels;

/// <summary>Puts decor before the player of which the game's places have none, one at a time.</summary>
public sealed class SceneryPanel(GameManager game) : IDebugPanel
{
    /// <summary>Templates of the tools.</summary>
    private static readonly string[] Kinds = ["hopper", "pageant", "pond", "swell", "thumper", "updraught"];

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
        Shown = battle.LocationController.CreateLocationDecorObject(address, place, Quaternion.Identity);
    }
}
