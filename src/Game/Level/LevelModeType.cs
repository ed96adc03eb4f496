/*
 * Tells which kind of level is played; IsEndless tests for Endless.
 */
namespace GamePlay;

public enum LevelModeType { Normal = 0, Endless = 1, WorldTour = 2, Tulip = 3 }
