/*
 * Shows one fight class in detail beside a list of buttons for all of them. Show stores the class
 * to begin with, and OnShow passes it to UpdateView, which fills the header, the banner, the
 * description items and the buttons. A click on a button comes back through the list's Selected
 * event to UpdateView with the other class.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>Explains the ways in which murvels fight.</summary>
[TypeKey<DialogController>("avatar_fight_class_info")]
public sealed class AvatarFightClassInfoDialog : ModalDialogController
{
    [Authored] private Image _headerIcon;
    [Authored] private Text _title;
    [Authored] private Text _description;
    [Authored] private Image _banner;
    [Authored] private SceneObject _buttonsRoot;
    [Authored] private AvatarFightClassInfoDialogRightPanelButton _buttonPrefab;
    [Authored] private SceneObject _descriptionItemsRoot;
    [Authored] private AvatarFightClassInfoDialogClassDescriptionItem _descriptionItemPrefab;

    private SelectableUiList<AvatarFightClassInfoDialogRightPanelButton, AvatarFightClassDescription> _buttons = null!;
    private InstantiableUiList<AvatarFightClassInfoDialogClassDescriptionItem> _descriptionItems = null!;

    /// <summary>The one to begin with at the next show; null for "tank".</summary>
    [NotAuthored]
    public AvatarFightClassDescription? FightClass { get; set; }

    private Descriptions<AvatarFightClassDescription> Classes => _manager.RunningWorld.References.AvatarFightClasses;

    /// <summary>
    /// The class is stored before the dialog is shown, because OnShow reads it.
    /// </summary>
    public void Show(AvatarFightClassDescription? fightClass)
    {
        FightClass = fightClass;
        Show();
    }

    protected override void OnInit()
    {
        _buttons = new(_buttonPrefab, _buttonsRoot, _manager);
        _descriptionItems = new(_descriptionItemPrefab, _descriptionItemsRoot, _manager);
        // Later choices go straight to UpdateView and leave FightClass alone, which holds only the
        // starting class.
        Listen(_buttons, nameof(_buttons.Selected), UpdateView);
    }

    protected override void OnDispose() => _buttons.Dispose();

    protected override void OnShow() => UpdateView(FightClass ?? Classes["tank"]);

    /// <summary>
    /// Forgets the class, so that a later show without one begins at "tank" and not at the class of
    /// the last time.
    /// </summary>
    protected override void OnHide() => FightClass = null;

    private void UpdateView(AvatarFightClassDescription shown)
    {
        _headerIcon.SetSprite(shown.Sprite);
        _banner.SetSprite(shown.Banner);
        (_title.Term, _description.Term) = (shown.Name, shown.Description);
        _descriptionItems.Fill(shown.Info, static (item, info) => item.Show(info));
        // The buttons are set up again at each choice, since that is what moves the highlight to
        // the class shown.
        _buttons.Fill(Classes.Values, (button, fightClass) => button.Setup(fightClass, fightClass == shown));
    }
}
