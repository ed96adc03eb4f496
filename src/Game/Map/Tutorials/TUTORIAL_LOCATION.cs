/// <summary>Where a tutorial can begin by itself.</summary>
public enum TUTORIAL_LOCATION { MAP = 0, LEVEL_GOAL = 1, UPGRADE = 2, DECO = 3, STAR_GIFT_BOX = 4 }
