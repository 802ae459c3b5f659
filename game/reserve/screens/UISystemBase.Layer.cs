namespace Orvelund.Game;

/// <summary>Kinds of screens. Which one stands in front is said by the depth of its holder.</summary>
public enum EUILayerType { EULT_None, EULT_First, EULT_eSecond, EULT_eFloat }

partial class UISystemBase
{
    public EUILayerType mUILayer { get; protected set; } = EUILayerType.EULT_First;
}
