using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Pets;

namespace Murvel.Client.Places;

/// <summary>Explains the fight class of a pet that the player takes along for the first time.</summary>
public sealed class AvatarFightClassInfoDialogPresenter(GameManager manager, AvatarFightClassDescription? fightClass) : ModalDialogPresenter
{
    public override bool CanShow() => manager.RunningWorld.Tutorial.CheckDialogDisplayRequirements(fightClass);

    protected override ModalDialogController? GetDialog()
    {
        var dialog = manager.DialogsManager.Get<AvatarFightClassInfoDialog>();
        dialog?.FightClass = fightClass;
        manager.RunningWorld.Tutorial.SetAvatarFightClassTutorialDialogShown(fightClass);
        return dialog;
    }
}
