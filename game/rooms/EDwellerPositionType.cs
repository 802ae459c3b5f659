/*
 * Sorts dweller places: a model's posts become BiglandQueue in a BigLand room, WorkingSpot
 * elsewhere.
 */
namespace Orvelund.Game;

public enum EDwellerPositionType { None, WorkingSpot, BiglandQueue, QuestFightPath, QuestFightLeft, QuestFightRight }
