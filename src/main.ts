/** Holds the place until the stage can draw: a coloured canvas and the sign that it stands. */
const canvas = document.createElement('canvas');
document.body.append(canvas);
const context = canvas.getContext('2d');
if (context) {
  context.fillStyle = '#ffd04a';
  context.fillRect(20, 20, 200, 100);
}
document.documentElement.dataset.scene = 'start';
