/*
 * Names the stages of a bed: sowing leads to Seeds, watering to Done, and serving back to Base.
 */
namespace GamePlay;

public enum FlowerStatus { Base = 0, Seeds = 1, Done = 2 }
