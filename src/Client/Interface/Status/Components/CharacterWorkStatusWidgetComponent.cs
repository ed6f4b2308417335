using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The icon of the work that a worker is doing. On a marker it warns of one who should be eating and can't.</summary>
public sealed class CharacterWorkStatusWidgetComponent(
    SceneObject root, Image taskIcon, Image? taskIconBg, Image? warningBg, bool isMarker, IWidgetVisibilityProvider? visibility)
    : StatusWidgetComponent
{
    public override void OnCharacterWorkStateChanged(CharacterModel? character)
    {
        if (character?.Worker is not { CurrentWorkDescription.View: { } task } worker || visibility is { IsVisible: false })
        {
            root.SetActive(false);
            return;
        }

        var isWarning = task.CheckEatingState && !character.States.Eating.Activated;
        var isObvious = PetOf(character) is { IsSpawnedPet: true } || (task.NoWorkStatusWidget && worker.IsActiveWork);
        root.SetActive(isMarker ? !isObvious : !isWarning);
        taskIconBg?.Owner.SetActive(!isWarning);
        warningBg?.Owner.SetActive(isWarning);
        taskIcon.Color = isWarning ? StatusWidgetBuiltinColors.WorkStatusWarningColor : Color.White;
        taskIcon.SetSprite(task.Icon);
    }
}

/// <summary>Lets the owner of a marker keep the icon hidden while the marker is.</summary>
public interface IWidgetVisibilityProvider
{
    bool IsVisible { get; }
}
