using Murvel.Client.Core;

namespace Murvel.Tools.Panels;

/// <summary>Skips ahead in the spirit cave and in the arena. The cave shows a room of another level once it is entered anew.</summary>
public sealed class ChallengesPanel(GameManager game) : IDebugPanel
{
    /// <summary>-1 while one is drawn for each room.</summary>
    private int _pack = -1;

    public string Name => "challenges";

    public void Draw(PanelGui gui)
    {
        if (game.BattleController is not { IsPlaying: true })
            return;

        var (cave, arena) = (game.RunningPlayer.SpiritCaveModel, game.RunningPlayer.CanyonChallengeModel);
        gui.Label($"spirit cave, {cave.CheatCountMobs(cave.RoomIndex + 1)} waves in this room");
        Step(gui, "room", cave.RoomIndex + 1, 1, cave.GetRoomsCount(), cave.CheatSetRoomNumber);
        Step(gui, "division", cave.Division, 1, int.MaxValue, cave.CheatSetDivision);
        Step(gui, "difficulty", cave.Difficulty, 0, 3, cave.CheatSetDifficulty);
        Step(gui, "pack", _pack, -1, (cave.GetCurrentRoom()?.MobsPacks.Count ?? 0) - 1, pack => cave.CheatSetMobPackIndex(_pack = pack));
        gui.Label("arena");
        Step(gui, "wave", arena.WaveNumber, 0, int.MaxValue, arena.CheatSetWaveNumber);
    }

    private static void Step(PanelGui gui, string name, int value, int min, int max, Action<int> set)
    {
        using var row = gui.Row();
        gui.Label($"{name} {value}");
        if (gui.Button("-") && value > min)
            set(value - 1);
        if (gui.Button("+") && value < max)
            set(value + 1);
    }
}
