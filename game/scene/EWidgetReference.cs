namespace Orvelund.Game;

/// <summary>What a touch can land on in the scene; None stands for any kind.</summary>
public enum EWidgetReference { None = 0, UiWidget = 1, GridElement = 2, Dweller = 3, InitObj = 4 }
