namespace Orvelund.Game;

/// <summary>A screen holds a copy of its template from the end of Loading to the end of Closing.</summary>
public enum EUIState { Closed, Loading, Open, Closing }
