/*
 * Turns the state of two gender toggles and four selectors into a customization model. Show sets
 * the controls from a given look, and Compose reads them back, builds a new Look and raises
 * Changed. A choice by the player and Randomize reach Compose through OnSelectorSelected, which
 * also plays the click sound, whereas Show calls it directly and stays silent. The lists of faces
 * and hairs depend on the gender, so that has to be set before they are read or the selectors are
 * filled.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Characters;

/// <summary>The controls that together make up a look.</summary>
public sealed class CustomizationSelectors : ControllerBase
{
    /// <summary>
    /// Factors for the patches only; the model stores colour indices. At 2, a channel of 0.3 is
    /// shown as 0.6 and one of 0.6 stops at 1.
    /// </summary>
    private const float SkinBrightness = 1.2f, HairBrightness = 2;

    [Authored] private Toggle _maleGenderToggle;
    [Authored] private Toggle _femaleGenderToggle;
    [Authored] private CircularSelectorController _faceSelector;
    [Authored] private OptionSelectorController _headSelector;
    [Authored] private OptionSelectorController _skinColorSelector;
    [Authored] private OptionSelectorController _hairColorSelector;

    private GameManager _manager = null!;
    /// <summary>
    /// Decides which faces and hairs are offered, and goes into the composed look.
    /// </summary>
    private Gender _gender;

    public event Action? Changed;

    /// <summary>A new one after every change, so that one that is held on to stays as it is.</summary>
    [NotAuthored] public CustomizationModel Look { get; private set; } = null!;

    /// <summary>Parts that the character has by default count as its own.</summary>
    public bool DiffersFromOwn => (Look.Gender, Look.SkinColor, Look.HairColor) != (Own.Gender, Own.SkinColor, Own.HairColor)
        || Look.Bodyparts.Any(part => part != PartOf(Own, part.Position));

    private CustomizationDescription Description => _manager.RunningWorld.References.Customization;

    private CustomizationModel Own => _manager.RunningPlayer.Character.Customization;

    private List<CustomizationPartDescription> Faces => Description.Dialog.Faces[_gender];

    private List<CustomizationPartDescription> Hairs => Description.Dialog.Hairs[_gender];

    public void Init(GameManager manager)
    {
        _manager = manager;
        _faceSelector.Init();
        Listen(_faceSelector, nameof(_faceSelector.OnSelected), OnSelectorSelected);
        foreach (var selector in (OptionSelectorController[])[_headSelector, _skinColorSelector, _hairColorSelector])
        {
            selector.Init(manager);
            Listen(selector, nameof(selector.OnSelected), OnSelectorSelected);
        }

        Listen(_maleGenderToggle, nameof(Toggle.Changed), (bool isOn) => OnGenderSet(isOn, Gender.Male));
        Listen(_femaleGenderToggle, nameof(Toggle.Changed), (bool isOn) => OnGenderSet(isOn, Gender.Female));
    }

    public void Show(CustomizationModel look)
    {
        // Set before the toggle is touched, so that OnGenderSet sees no difference and returns.
        // Otherwise showing a look would play the click sound and compose from selectors that
        // aren't filled yet.
        _gender = look.Gender;
        (_gender == Gender.Male ? _maleGenderToggle : _femaleGenderToggle).IsOn = true;
        SetupParts(IndexOf(look, Faces), IndexOf(look, Hairs));
        var generator = _manager.BattleController?.CharacterGenerator;
        // The colours come from the battle's character generator. Without a battle the list is
        // empty, and the selector's index becomes -1.
        _skinColorSelector.Setup(generator?.GetSkinColors() ?? [], look.SkinColor, Marked(Own.SkinColor), SkinBrightness);
        _hairColorSelector.Setup(generator?.GetHairColors() ?? [], look.HairColor, Marked(Own.HairColor), HairBrightness);
        // Setting up the option selectors raises no event, so the look is composed once here, when
        // all of them are ready.
        Compose();
    }

    /// <summary>The face stays.</summary>
    public void Randomize()
    {
        // Select moves the choice without raising OnSelected. The three moves therefore end in one
        // sound and one Changed, through the call at the end.
        _headSelector.Select(Stage.Random.Next(Hairs.Count));
        _hairColorSelector.Select(Stage.Random.Next(Description.HairColorsCount));
        _skinColorSelector.Select(Stage.Random.Next(Description.SkinColorsCount));
        OnSelectorSelected();
    }

    private CustomizationPartDescription? PartOf(CustomizationModel look, CustomizationPositionDescription position) =>
        look.GetCurrentBodypartWithDefault(position, _manager.RunningPlayer.Character.AvatarView);

    /// <summary>
    /// Compares each part with what the look wears at that part's position, defaults included.
    /// Gives -1 when none of them is worn, for example when the list belongs to the other gender.
    /// </summary>
    private int IndexOf(CustomizationModel look, List<CustomizationPartDescription> parts) =>
        parts.FindIndex(part => part == PartOf(look, part.Position));

    /// <summary>Once changes cost gold, the options that the player has now are marked.</summary>
    private int Marked(int ownIndex) => _manager.RunningPlayer.FreeCustomizationsLimitReached ? ownIndex : -1;

    private void SetupParts(int faceIndex, int hairIndex)
    {
        _faceSelector.Setup(Description.Dialog.Face.DialogOptionId, Faces.Count, faceIndex, Marked(IndexOf(Own, Faces)));
        // Hairs get no mark, even when the face and the colours do.
        _headSelector.Setup(Hairs, hairIndex, defaultIndex: -1);
    }

    private void OnGenderSet(bool isOn, Gender gender)
    {
        // A toggle that goes off also reports a change, and so does one that is set to the gender
        // in use; neither may rebuild the lists.
        if (!isOn || gender == _gender)
            return;
        _gender = gender;
        // The places in the lists are kept, not the parts: the third hair of one gender becomes
        // the third of the other. The head selector moves to its last option if the new list is
        // shorter.
        SetupParts(_faceSelector.Index, _headSelector.Index);
        OnSelectorSelected();
    }

    private void OnSelectorSelected()
    {
        _manager.SoundManager.PlayClickSound();
        Compose();
    }

    private void Compose()
    {
        // An index outside its list, such as -1, gives null here, and that part is left out of the
        // look.
        CustomizationPartDescription?[] parts =
            [Faces.ElementAtOrDefault(_faceSelector.Index), Hairs.ElementAtOrDefault(_headSelector.Index)];
        // The old model isn't altered, because a listener may still hold it.
        Look = new CustomizationModel(new CustomizationData(), Description);
        Look.ApplyV2(_gender, _skinColorSelector.Index, _hairColorSelector.Index, [.. parts.OfType<CustomizationPartDescription>()]);
        Changed?.Invoke();
    }
}
