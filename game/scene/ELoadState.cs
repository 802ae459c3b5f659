/*
 * Tells whether a model is unrequested, under way or standing in the scene.
 */
namespace Orvelund.Game;

public enum ELoadState { None = 0, Loading = 1, LoadFinish = 2 }
