namespace Murvel.Model.Characters;

// Awaits CharacterModel: delete this file. Cells and characters name each other, so one of the two is declared ahead.
public sealed partial class CharacterModel;
