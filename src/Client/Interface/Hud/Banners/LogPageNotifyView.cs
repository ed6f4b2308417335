using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells what a page of the Log that has filled up by itself teaches the player.</summary>
public sealed class LogPageNotifyView : NotifyView
{
    /// <summary>Those beyond them are left out.</summary>
    [Authored] private SceneObject[] _rows;

    public override void Show(BattleNotificationModel model)
    {
        var taught = ((LogPageNotificationModel)model).Taught;
        for (var i = 0; i < _rows.Length; i++)
        {
            _rows[i].SetActive(i < taught.Count);
            if (i >= taught.Count)
                continue;
            _rows[i].Down<Image>()[0].SetSprite(taught[i].Icon);
            _rows[i].Down<Text>()[0].SetLocalizedText(taught[i].GetLocalizedName(World));
        }

        Manager.SoundManager.PlaySound(UiSounds.Ding);
    }
}

public sealed class LogPageNotificationModel(IReadOnlyList<TechnologyDescription> taught) : BattleNotificationModel
{
    public IReadOnlyList<TechnologyDescription> Taught => taught;

    public override float AnimationDuration => 6;

    public override string GetViewAddress() => "@LogPageNotify";
}
