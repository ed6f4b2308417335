using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Input;

namespace Murvel.Playing;

/// <content>The HUD of the location.</content>
public sealed partial class PlaySession
{
    public BattleUiContainer BattleUi => Battle.BattleUiController.Container;

    public MainUiContainer Hud => BattleUi.MainUiController.Container;

    /// <summary>Waits until somebody speaks, reads all of it, and then until the use key works again.</summary>
    public PlaySession HearTalk()
    {
        Until(() => BattleUi.ConversationController.IsActive, seconds: 12);
        for (var press = 0; press < 40 && BattleUi.ConversationController.IsActive; press++)
            Press(Key.E).Pass(0.3);
        return Until(() => !BattleUi.ConversationController.IsActive, seconds: 1).Pass(2);
    }

    /// <summary>Uses it until its window opens. People may have something to say first, and some have a remark or two.</summary>
    public PlaySession OpenAt(IUseTargetController target)
    {
        while (StandAt(target).Press(Key.E).Until(() => TopWindow is not null || BattleUi.ConversationController.IsActive, 8)
            .BattleUi.ConversationController.IsActive)
        {
            HearTalk();
        }

        return this;
    }
}
