namespace Murvel.Model.Core;

public sealed partial class WorldEventBus
{
    public event Action<BattlepassModel>? OnBattlepassLevelCompleted;

    public event Action<BattlepassTaskModel>? OnBattlepassTaskCompleted;

    public void SendBattlepassLevelCompleted(BattlepassModel battlepassModel) => OnBattlepassLevelCompleted?.Invoke(battlepassModel);

    public void SendBattlepassTaskCompleted(BattlepassTaskModel taskModel) => OnBattlepassTaskCompleted?.Invoke(taskModel);
}
